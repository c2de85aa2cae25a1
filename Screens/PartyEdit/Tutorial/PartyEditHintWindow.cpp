#include "Screens/PartyEdit/Tutorial/PartyEditHintWindow.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(PartyEditHintWindow)

void PartyEditHintWindow::Create() { ShowWindow<PartyEditHintWindow>(PARTY_EDIT_TUTORIAL_IMAGE_IDS); }
Task<> PartyEditHintWindow::Init(std::string imageIds) {
  std::vector<Page> pages;
  for (auto& piece : Split(imageIds, ",")) {
    const int id = Value(Trim(piece)).Or(-1);
    if (id < 0) continue;
    if (auto picture = co_await TryLoadSprite(Format(BASE_IMAGE_PATH, id), token()))
      pages.push_back({picture, ""});
  }
  co_await Until([this] { return bool(_buttonBackground); }, token());
  ShowPages(std::move(pages));
}
