// The words in the scenes' content are known to those who paint them.
#include "Engine/Device/Files.h"
#include "Sample/Art/Places.h"
#include "Sample/Server/Content.h"

using namespace Engine;

// Looks up the places, faces and poses named in two content tables, skipping empty fields, so that
// a name nobody has painted is reported together with the word itself.
TEST(Scene, ContentNamesPlacesFacesAndPosesThatExist) {
  const std::string poses = ReadFile(ProgramFolder() + "Sample/Content/motions.txt") +
                            ReadFile(ProgramFolder() + "Sample/Content/poses.txt");
  for (auto* table : {"Scene", "CostumeAct"})
    for (auto& row : Sample::Content::Table(table)) {
      auto word = [&](const char* field) { return row[field].Or(std::string()); };
      if (auto place = word("place"); !place.empty()) EXPECT_TRUE(Places::In(place)) << place;
      // A name counts when a line begins with its kind and the name, or when some line ends with
      // it.
      for (auto [field, kind] : {std::pair{"face", "\nface "}, {"pose", "\nmotion "}})
        if (auto name = word(field); !name.empty())
          EXPECT_TRUE(poses.contains(kind + name + " ") || poses.contains(" " + name + "\n")) << name;
    }
}
