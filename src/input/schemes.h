#pragma once
// The control schemes: 0 Thudders, 4 Classic, 5 Custom.

int controlScheme(int player);
