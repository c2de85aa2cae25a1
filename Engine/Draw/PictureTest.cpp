#include <SDL_image.h>

#include "Engine/Device/Files.h"
#include "Engine/Draw/Picture.h"

using namespace Engine;

TEST(PictureFiles, OfHugeSizesAreNotDecoded) {
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, 16, 8, 24, SDL_PIXELFORMAT_RGB24);
  std::string jpeg(4096, '\0');
  SDL_RWops* out = SDL_RWFromMem(jpeg.data(), int(jpeg.size()));
  ASSERT_EQ(IMG_SaveJPG_RW(surface, out, 0, 90), 0);
  jpeg.resize(size_t(SDL_RWtell(out)));
  SDL_RWclose(out);
  SDL_FreeSurface(surface);
  const std::string png = Pictures::ToPng(Picture(16, 8));

  for (auto& file : {jpeg, png}) {
    const Picture picture = Pictures::FromBytes(file);
    EXPECT_EQ(std::pair(picture.width(), picture.height()), std::pair(16, 8));
  }
  const size_t size = jpeg.find("\xff\xc0") + 5;  // height and width, two bytes each
  jpeg.replace(size, 4, "\x17\x70\x17\x70");
  EXPECT_FALSE(Pictures::FromBytes(jpeg)) << "6000 x 6000, of which almost nothing is there";
  EXPECT_FALSE(Pictures::FromBytes("no picture"));
}

TEST(PictureFiles, CoverTheGeneratedOnes) {
  const Finally nothingCovers([] { Pictures::folders.clear(); });
  Pictures::folders = {DataFolder() + "art"};
  WriteFile(DataFolder() + "art/Bg/x.png", Pictures::ToPng(Picture(7, 5)));
  const Picture picture = LoadPicture("Bg/x");
  EXPECT_EQ(std::pair(picture.width(), picture.height()), std::pair(7, 5));
}
