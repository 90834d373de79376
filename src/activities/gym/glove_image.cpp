/*
 * Draws the glove, mirrored by the sign of side, its alpha squared to fade sooner.
 */
#include "activities/gym/glove_image.h"

#include "activities/gym/drill.h"
#include "data/pictures/training.h"

void GloveImage::draw(double x, double y, int side, double angle) const {
    drawTrainee(sTraineeGlove, 0, x, y,
                {side * squash.yscale, squash.xscale, side * angle, white, alpha * alpha});
}
