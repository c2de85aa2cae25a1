/*
 * Loads a project's picture by its number, so that 7 becomes img_content_fund_07.png, and falls
 * back to number 1.
 */
#include "Screens/Guild/GuildFund/GuildFundLoader.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

Task<Picture> GuildFundLoader::LoadImageFund(int imageId, Token token) {
  constexpr auto ADDRESS = "Screen/GuildFund/Texture/img_content_fund_{0:D2}.png";
  if (Picture picture = co_await TryLoadSprite(Format(ADDRESS, imageId), token)) co_return picture;
  co_return co_await LoadSprite(Format(ADDRESS, 1), token);
}
void GuildFundLoader::Attach(Ptr<Image> image, int imageId) {
  // The id is bound now, and the token is left for Show to supply when it loads.
  ImageAttach::Show(image, ImageAttach::Hide::COLOR, std::bind_front(LoadImageFund, imageId)).Forget();
}
