// Draws the pictures of the measured scenes into a folder.

#include <png.h>

#include <cmath>
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

// Each picture is a function of the pixel's position: main() takes the folder from the first
// argument, then hands save() a size and such a function, and save() writes one PNG. Round
// pictures go through saveRound(), which lays their cells side by side in a single row. The folder
// has to be set before the first save, as the path is built from it. A failed write ends the
// program with status 1.
static std::string folder;

static std::uint32_t colour(int red, int green, int blue, int alpha) {
    // Only red is cut to a byte, since the cell number can push it higher: the atlas's cell 1023
    // gives 31 * 37 + 31 * 91 = 3968, which becomes 128.
    return std::uint32_t((red & 255) | green << 8 | blue << 16) | std::uint32_t(alpha) << 24;
}

static void save(const std::string& name, int width, int height,
                 const std::function<std::uint32_t(int x, int y)>& pixel) {
    std::vector<std::uint32_t> pixels;
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) pixels.push_back(pixel(x, y));
    }
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(width);
    image.height = png_uint_32(height);
    image.format = PNG_FORMAT_RGBA;
    const std::string file = folder + "/" + name + ".png";
    if (!png_image_write_to_file(&image, file.c_str(), 0, pixels.data(), 0, nullptr)) std::exit(1);
}

static int disc(int size, int x, int y) {
    const double half = size / 2.0;
    // The 0.5 measures from the middle of the pixel. With size 8, pixel (0, 0) is 4.95 from the
    // centre and gives 0, while (0, 3) is 3.54 away and gives 255.
    return 255 * (std::hypot(x % size + 0.5 - half, y % size + 0.5 - half) < half);
}

// Strips of round pictures; the sheets that others draw them from have so many columns.
static void saveRound(const char* name, int size, int columns) {
    save(name, size * (size == 32 ? 1024 : 64), size, [=](int x, int y) {
        const int cell = x / size;
        return colour(cell % columns * 37 + cell / columns * 91, x % size * 255 / size,
                      y * 255 / size, disc(size, x, y));
    });
}

int main(int, char** arguments) {
    folder = arguments[1];
    saveRound("atlas", 32, 32);
    saveRound("fighters", 96, 8);
    save("particle", 8, 8, [](int x, int y) { return colour(255, 255, 255, disc(8, x, y)); });
    save("panel", 48, 48, [](int x, int y) {
        const bool isInside = x >= 4 && x < 44 && y >= 4 && y < 44;
        return isInside ? colour(40, 60, 90, 255) : colour(230, 200, 120, 255);
    });
    for (int i = 0; i < 8; ++i) {
        save("layer" + std::to_string(i), 480, 270, [=](int x, int y) {
            const bool isFull = i == 0 || (x / 16 + y / 16) % 8 == i;
            return colour(30 * i, x ^ y, 200 - 20 * i, 255 * isFull);
        });
    }
}
