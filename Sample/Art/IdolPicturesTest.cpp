#include "Sample/Art/IdolPictures.h"
#include "Sample/Server/Content.h"

using namespace Engine;

TEST(IdolPictures, everyIdolHasAStanceAndASmileThatTheTablesKnow) {
  constexpr float ZOOM = .05f;
  for (auto& character : Sample::Content::Table("MstCharacter")) {
    const IdolLook look = UnitLook(character["default_unit_id"].To<int>());
    const Figure figure = PosedIdol(look, "happy", "", ZOOM);
    for (int track : {0, 1, 2})
      EXPECT_TRUE(figure.Now(track)->motion)
          << character["short_name"].ToText() << ": " << look.stand << ", " << look.smile;
  }
}
