#include "Screens/Home/PlayerInfo/FrameSelect.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/ContentClickListener.h"

using namespace Engine;

COMPONENT(FrameSelect)
FIELDS_IN(FrameSelect, Component, _objSelected, _imgFrame, _listener)

void FrameSelect::SetFrame(int frameId) {
  _frameId = frameId;
  ImageAttach::Show(_imgFrame, ImageAttach::Hide::COLOR, [frameId](Token latest) {
    return Common::Inst()->AssetLoader->FavoriteFrame.LoadFrameImageAsync(frameId, latest);
  }).Forget();
}
void FrameSelect::SetupIcon(Action<> onClickIcon, Action<> onLongPressIcon) {
  _listener->OnPointerUpAction = std::move(onClickIcon);
  _listener->LongPressAction = std::move(onLongPressIcon);
}
