#include "Engine/Figure/Figure.h"
#include "Engine/Figure/FigureSheet.h"
#include "Engine/Testing.h"

using namespace Engine;

// The picture is far wider than the arm on it, as the pictures of idols are.
TEST(Figure, bentPartsNeverFold) {
  for (int bent : {0, 60, 110, -110}) {
    auto model = std::make_shared<FigureModel>(
        Format("bone arm - 0 0\nbone fore arm 0 190\nbone hand fore 0 370\nrest fore {0}\n"
               "image arm 0 0 220 620 -110 -90 220 620\nbend arm arm fore hand\n",
               bent),
        Picture(220, 620));
    Figure figure(model, std::make_shared<FigureMotions>("", model));
    figure.Update(0);
    std::vector<Vertex> corners;
    figure.Triangles(corners, {});
    for (size_t i = 0; i < corners.size(); i += 3) {
      auto side = [&](auto place) {
        Vector2 a = place(corners[i]), b = place(corners[i + 1]) - a, c = place(corners[i + 2]) - a;
        return b.x * c.y - b.y * c.x;
      };
      const float shown = side([](const Vertex& v) { return v.at; });
      const float painted = side([](const Vertex& v) { return v.texel; });
      EXPECT_GT(shown * painted, 0) << "bent by " << bent << ", triangle " << i / 3;
    }
  }
}

TEST(Figure, anIncompleteTextIsRefused) {
  const std::string begin =
      "bone a - 0 0\nimage i 0 0 9 9 0 0 9 9\ncurve two a 1,1 2,2\ncurve three a 1,1 2,2 3,3\n";
  for (auto* line :
       {"stroke i a w=3", "curve none a", "fit i two", "gap i two three", "pic i", "pic other a"})
    EXPECT_THROW(FigureModel(begin + line, Picture(9, 9)), std::runtime_error) << line;
  EXPECT_EQ(FigureModel(begin + "gap i two two", Picture(9, 9)).parts.size(), 1u);
}

TEST(Figure, whatIsOnOneSideStaysThereWhenTheFigureIsMirrored) {
  constexpr float MIDDLE = 50;
  FigureSheet sheet(1, 0);
  sheet.Say("param mirrored body 0");
  sheet.Bone("head", "-", MIDDLE, 0);
  sheet.Draw("mole", 70, 0, 20, 20, [](Sketch& p) { p.Cover(Ink{1, 1, 1}); });
  sheet.OneSided("pic", "mole", "head", MIDDLE);
  const auto model = sheet.Finish();
  Figure figure(model, std::make_shared<FigureMotions>("", model));
  figure.Update(0);
  for (const bool isMirrored : {false, true}) {
    figure.shown[size_t(model->Channels("mirrored")[0])] = isMirrored;
    std::vector<Vertex> corners;
    figure.Triangles(corners, isMirrored ? Affine{-1, 0, 0, 1, {2 * MIDDLE, 0}} : Affine{});
    ASSERT_EQ(corners.size(), 6u);
    for (auto& corner : corners) EXPECT_GT(corner.at.x, MIDDLE);
  }
}
