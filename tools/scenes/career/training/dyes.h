#pragma once
// Pictures of the boxer at work that take the player's colours. Paint his suit, gloves and skin
// with the stand-in tones of `dye`; putDyed() parts them into the layers that the game tints.

#include "../../shelf.h"
#include "../kit/pen.h"

namespace career {

namespace dye {
enum Layer { plain, ofSuit, ofGloves, ofSkin, layers };  // as drawTrainee() of the game has them

// Not colours to look at: green says the layer, red the step from dark to light.
constexpr Tones tonesOf(Layer layer, int darker = 0) {
    const int first = layer << 8 | (2 - darker);
    return {first, first + 1, first + 2, first + 3, first + 4};
}
inline constexpr Tones suit = tonesOf(ofSuit), shadedSuit = tonesOf(ofSuit, 1);
inline constexpr Tones gloves = tonesOf(ofGloves), shadedGloves = tonesOf(ofGloves, 1);
inline constexpr Tones skin = tonesOf(ofSkin);
}  // namespace dye

// Each pose becomes one frame for each layer.
void putDyed(const Shelf& shelf, const std::string& name, const std::vector<Image>& poses);

}  // namespace career
