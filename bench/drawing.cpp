// Draws the scenes with our layer, and "floor" by hand: one buffer of vertices and one draw call,
// as little as a program can do for 10,000 sprites.

#include <SDL.h>
#include <epoxy/gl.h>

#include "data/sprites.h"
#include "engine/batch.h"
#include "engine/devices.h"
#include "engine/files.h"
#include "engine/fonts.h"
#include "engine/pictures.h"
#include "engine/screen.h"
#include "scene.h"

using scene::Thing;

// Draws one scene again and again until scene::goesOn() says stop, either through the engine's
// layer or with plain OpenGL. main() opens the window, pages and fonts, fills these arrays from a
// seeded generator and picks the way by the scene's name. drawFrame() draws the fight into the
// room picture first and then puts that on the screen through a shader. prepareFloor() runs once
// and leaves its program, texture and buffers bound, and drawFloor() relies on them in each frame.
static Thing sprites[scene::sprites], fighters[scene::fighters], particles[scene::particles];

// ---- With our layer ----

static Shader shGrade("grade", R"(
void main() {
    vec3 c = picture(uv).rgb;
    c = mix(vec3(dot(c, vec3(0.3, 0.6, 0.1))), c, 1.2) * vec3(1.05, 1.0, 0.92);
    pixel = vec4(c * (1.0 - smoothstep(0.3, 0.9, distance(uv, vec2(0.5)))), 1.0);
})");

// A thing's angle is in radians and clockwise. The factor is -180 / pi, so the layer gets degrees
// with the opposite sign. Alpha goes from 0..255 to 0..1.
static void show(Sprite picture, const Thing& t) {
    draw::sprite(picture, t.cell, t.xNow(), t.yNow(),
                 {.xscale = t.scale,
                  .yscale = t.scale,
                  .angle = t.angleNow() * -57.29577951,
                  .tint = rgb(t.r, t.g, t.b),
                  .alpha = t.a / 255.0});
}

static void drawRing() {
    const Sprite layers[] = {sLayer0, sLayer1, sLayer2, sLayer3,
                             sLayer4, sLayer5, sLayer6, sLayer7};
    // At 3.4 times its size a layer of 480 x 270 becomes 1632 x 918, which is 32 wider and 18
    // higher than the scene. That leaves room for x to run from -32 to 0 and for y at -9.
    for (int i = 0; i < scene::layers; ++i)
        draw::sprite(layers[i], 0, scene::layerX(i), -9, {.xscale = 3.4, .yscale = 3.4});
    for (const Thing& t : fighters) show(sFighters, t);
    for (const Thing& t : particles) show(sParticle, t);
}

static void drawTexts() {
    static std::string kept[scene::lines];
    for (int i = 0; i < scene::lines; ++i) {
        // In the scene "text" each line is made once and stays the same, so later frames only draw
        // it. In the others the tick in it changes, so it is made anew for each frame.
        if (kept[i].empty() || scene::name != "text") kept[i] = scene::line(i);
        draw::text(scene::lineX(i) / 2, scene::lineY(i) / 2, kept[i]);
    }
}

static void drawPanels() {
    // The sizes differ from panel to panel, so the stretching does too: panel 7 lies at (1224,
    // 166) and is 85 x 119.
    for (int i = 0; i < scene::panels; ++i)
        draw::stretched(sPanel, 0, 980 + i % 5 * 122, 20 + i / 5 * 146, 84 + i * 7 % 16,
                        104 + i * 5 % 20);
}

static void drawFrame() {
    const bool isFight = scene::name == "fight", isSprites = scene::name == "sprites";
    devices::drawToRoom();
    if (isFight) drawRing();
    devices::drawToScreen();
    if (isFight) {
        const KeepPen kept;
        // The room picture covers the whole canvas, so there is nothing beneath it to blend with.
        pen.blend = blend::off;
        pen.shader = &shGrade;
        draw::stretched(roomPicture, 0, 0, 0, canvasWidth, canvasHeight);
    }
    if (!isSprites) drawTexts();
    // This comes after drawTexts(), which halves its positions itself.
    pen.transform = placed(0, 0, 0, 0.5, 0.5);  // the scenes are twice as large as the canvas
    if (isFight) drawPanels();
    if (isSprites) {
        for (const Thing& t : sprites) show(sAtlas, t);
    }
}

// ---- By hand ----

struct Corner {
    // 8 bytes of position, 4 of texture place and 4 of tint. The offsets 0, 8 and 12 in
    // prepareFloor() must follow if a member changes.
    float x, y;
    std::uint16_t u, v;
    unsigned char tint[4];
};

static void addShader(GLuint program, GLenum kind, const char* text) {
    const GLuint shader = glCreateShader(kind);
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    glAttachShader(program, shader);
}

static void prepareFloor() {
    engine::submit();
    const GLuint program = glCreateProgram();
    // Turns texels into 0..1 and scene units into clip space, with y turned over: (0, 0) becomes
    // (-1, 1) and (800, 450) becomes (0, 0).
    addShader(program, GL_VERTEX_SHADER, R"(#version 300 es
        layout(location = 0) in vec2 at;
        layout(location = 1) in vec2 from;
        layout(location = 2) in vec4 tint;
        out vec2 uv;
        out vec4 colour;
        void main() {
            uv = from / 1024.0;
            colour = tint;
            gl_Position = vec4(at.x / 800.0 - 1.0, 1.0 - at.y / 450.0, 0, 1);
        })");
    addShader(program, GL_FRAGMENT_SHADER, R"(#version 300 es
        precision mediump float;
        in vec2 uv;
        in vec4 colour;
        uniform sampler2D image;
        out vec4 pixel;
        void main() { pixel = texture(image, uv) * colour; })");
    glLinkProgram(program);
    glUseProgram(program);

    // The sheet of sprites, as it lies on the game's page.
    static std::uint32_t sheet[1024][1024];
    for (int cell = 0; cell < 1024; ++cell) {
        for (int y = 0; y < 32; ++y) {
            for (int x = 0; x < 32; ++x) {
                const int colour =
                    rgb((cell % 32 * 37 + cell / 32 * 91) & 255, x * 255 / 32, y * 255 / 32);
                // Cell 33 goes to row 1, column 1, so its corner is at (32, 32). Only the
                // transparency is asked of the atlas; the colours are worked out by the same
                // formula that art.cpp paints it with.
                sheet[cell / 32 * 32 + y][cell % 32 * 32 + x] =
                    pictures::isVisible(sAtlas, cell, x, y) ? 0xff000000 | std::uint32_t(colour)
                                                            : 0;
            }
        }
    }
    GLuint texture;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, 1024, 1024, 0, GL_RGBA, GL_UNSIGNED_BYTE, sheet);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
    // A sampler object bound to this unit would override the texture's own filters set above.
    glBindSampler(0, 0);

    static std::uint16_t indices[scene::sprites * 6];
    for (int i = 0; i < scene::sprites; ++i) {
        // Two triangles share four corners: sprite 2 gets 8 9 10 and 10 9 11. The last index is
        // 9999 * 4 + 3 = 39999, which still fits 16 bits; more than 16384 sprites would not.
        for (int k = 0; k < 6; ++k) indices[i * 6 + k] = std::uint16_t(i * 4 + "\0\1\2\2\1\3"[k]);
    }
    GLuint buffers[2], vertexArray;
    glGenVertexArrays(1, &vertexArray);
    glBindVertexArray(vertexArray);
    glGenBuffers(2, buffers);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers[0]);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, sizeof indices, indices, GL_STATIC_DRAW);
    glBindBuffer(GL_ARRAY_BUFFER, buffers[1]);
    // Only reserves the space. The buffer stays bound, because drawFloor() maps whatever is bound
    // here.
    glBufferData(GL_ARRAY_BUFFER, scene::sprites * 4 * sizeof(Corner), nullptr, GL_STREAM_DRAW);
    const auto member = [](std::size_t offset) { return reinterpret_cast<void*>(offset); };
    glVertexAttribPointer(0, 2, GL_FLOAT, GL_FALSE, sizeof(Corner), member(0));
    glVertexAttribPointer(1, 2, GL_UNSIGNED_SHORT, GL_FALSE, sizeof(Corner), member(8));
    // GL_TRUE scales the tint to 0..1, while the texture places above stay whole texels for the
    // shader to divide.
    glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Corner), member(12));
    for (GLuint i = 0; i < 3; ++i) glEnableVertexAttribArray(i);
    glEnable(GL_BLEND);
    glBlendFunc(GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA);
    glClearColor(0, 0, 0, 1);
    glViewport(0, 0, scene::windowWidth, scene::windowHeight);
}

static void drawFloor() {
    constexpr GLsizeiptr size = scene::sprites * 4 * sizeof(Corner);
    // Invalidating lets the driver hand out fresh memory instead of waiting for the last frame's
    // draw. The old content is lost, so the loop has to write all the corners.
    auto* to = static_cast<Corner*>(glMapBufferRange(
        GL_ARRAY_BUFFER, 0, size, GL_MAP_WRITE_BIT | GL_MAP_INVALIDATE_BUFFER_BIT));
    for (const Thing& t : sprites) {
        const float half = t.scale * 16, x = t.xNow(), y = t.yNow();
        const float c = std::cos(t.angleNow()) * half, s = std::sin(t.angleNow()) * half;
        for (int k = 0; k < 4; ++k) {
            // Bit 0 of k means right and bit 1 means down, the order the indices count on. For
            // cell 33, corner 3 takes the texel (64, 64), the far corner of its cell.
            const float right = k & 1 ? 1 : -1, down = k & 2 ? 1 : -1;
            *to++ = {x + c * right - s * down,
                     y + s * right + c * down,
                     std::uint16_t((t.cell % 32 + k % 2) * 32),
                     std::uint16_t((t.cell / 32 + k / 2) * 32),
                     {t.r, t.g, t.b, t.a}};
        }
    }
    // The buffer must be unmapped before the draw call may read from it.
    glUnmapBuffer(GL_ARRAY_BUFFER);
    glClear(GL_COLOR_BUFFER_BIT);
    glDrawElements(GL_TRIANGLES, scene::sprites * 6, GL_UNSIGNED_SHORT, nullptr);
}

int main() {
    screen::open("bench", scene::windowWidth, scene::windowHeight);
    pictures::open(ART "/pages");
    openFonts(files::inGameData("fonts"));
    roomPicture.fit(scene::windowWidth, scene::windowHeight);
    pen.font = 21;
    view = {0, 0, scene::width, scene::height};

    const bool isFloor = scene::name == "floor";
    if (isFloor || scene::name == "sprites") {
        // Both scenes take the first 10,000 things of the same sequence, so they draw the same
        // sprites and their times can be compared.
        for (Thing& t : sprites) t = scene::sprite();
    }
    for (Thing& t : fighters) t = scene::fighter();
    for (Thing& t : particles) t = scene::particle();
    if (isFloor) prepareFloor();
    do {
        isFloor ? drawFloor() : drawFrame();
        // The picture is taken before the swap, after which the back buffer's content is
        // undefined. The negation turns true into exit status 0.
        if (scene::shot()) return !screen::savePng(scene::shot());
        isFloor ? SDL_GL_SwapWindow(SDL_GL_GetCurrentWindow()) : devices::present();
    } while (scene::goesOn());
}
