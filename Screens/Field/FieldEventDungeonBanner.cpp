#include "Screens/Field/FieldEventDungeonBanner.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/ContentLock.h"

using namespace Engine;

COMPONENT(FieldEventDungeonBanner)
FIELDS_IN(FieldEventDungeonBanner, Component, _imgDungeonBanner, _imageGrayout, _btnSelf, _rootClose,
          _textReleaseCondition)

static constexpr int CONTENT = AppConstData::ContentRelease::ContentID::CONTENT_ID_DUNGEON_EVENT_TOP;

Task<> FieldEventDungeonBanner::Init(int dungeonId) {
  co_await SetDungeonBanner(dungeonId);
  _rootClose->SetActive(!ContentLock::IsOpen(CONTENT));
  if (auto* release = MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(CONTENT))
    _textReleaseCondition->text =
        Format("{0}-{1}クリアで解放", release->trigger_value_1, release->trigger_value_2);
  _btnSelf->OnlyOnClick(this, [] {
    SoundManager::Inst()->PlayButtonSE();
    if (ContentLock::Admit(CONTENT)) ScreenFlows::Open(ScreenName::Dungeon_EventTop).Forget();
  });
}
Task<> FieldEventDungeonBanner::SetDungeonBanner(int dungeonId) {
  _imgDungeonBanner->color = Color::Clear();
  const Picture banner =
      co_await TryLoadSprite(Format("Banner/banner_dungeon_top_{0:D5}.png", dungeonId), token());
  _imgDungeonBanner->sprite = _imageGrayout->sprite = banner;
  if (banner) _imgDungeonBanner->color = {255, 255, 255};
}
