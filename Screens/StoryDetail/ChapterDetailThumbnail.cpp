#include "Screens/StoryDetail/ChapterDetailThumbnail.h"

#include "Engine/Draw/ColorText.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

FIELDS_IN(ChapterDetailThumbnail, Component, _imgBg, _imgTapeArray)

Task<> ChapterDetailThumbnail::Init(std::string address, std::string tapeColor) {
  for (auto& tape : _imgTapeArray) tape->color = ParseColor(tapeColor).value_or(tape->color);
  co_await ImageAttach::LoadAsync(_imgBg, ImageAttach::Hide::IF_NONE, address).With(token());
}
