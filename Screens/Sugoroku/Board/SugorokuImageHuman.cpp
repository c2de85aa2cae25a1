#include "Screens/Sugoroku/Board/SugorokuImageHuman.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

Task<> SugorokuImageHuman::LoadImage(Type type) {
  return ImageAttach::LoadAsync(_image, ImageAttach::Hide::COLOR,
                                type == TypeMarketClerk ? "Screen/Sugoroku/Texture/fanmeet_clerk.png"
                                                        : "Screen/Sugoroku/Texture/fanmeet_guard.png");
}
