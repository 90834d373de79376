#include "career/computer/browser.h"

Rect drawBrowser(const WebPage&) { return {}; }
