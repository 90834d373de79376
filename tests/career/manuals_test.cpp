// The manuals' keys are put together from pieces, so no check of the build sees them.

#include "../shell/kept_files.h"
#include "text/labels.h"

using Manuals = KeptFiles;

TEST_F(Manuals, EveryPageHasItsTextAlsoAfterARefresh) {
    ManualsLocRefresh();
    ASSERT_EQ(labels.manuals.size(), 3u);
    for (const Manual& manual : labels.manuals) {
        EXPECT_FALSE(manual.sections.empty());
        EXPECT_FALSE(manual.title.starts_with("UI_")) << manual.title;
        for (const auto& [title, text] : manual.sections)
            EXPECT_FALSE(title.starts_with("UI_") || text.starts_with("UI_")) << title;
    }
}
