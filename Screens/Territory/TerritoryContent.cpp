#include "Screens/Territory/TerritoryContent.h"

#include "Libraries/Orrel/Utils/SmoothOutline.h"
#include "Screens/Home/ContentReleaseLockImageSet.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;

COMPONENT(TerritoryContent)
FIELDS_IN(TerritoryContent, Component, _contentEnum, _btnContent, _simpleSkeletonView, _modelScale, _scaleTrf,
          _outline, _badge, _objCloseUI, _textReleaseCondition, _imageGrayout, _imageLock)

namespace {
struct Facility {
  int contentId;
  ScreenName screen;
};
constexpr Facility FACILITIES[] = {{CONTENT_ID_SHOP, ScreenName::Market},
                                   {CONTENT_ID_UNIT_RANK_UP, ScreenName::UnitRankUp},
                                   {CONTENT_ID_LEVEL_SYNC, ScreenName::LevelSync},
                                   {CONTENT_ID_GUILD, ScreenName::Guild},
                                   {CONTENT_ID_THEATER_ROOM, ScreenName::TheaterRoom},
                                   {CONTENT_ID_ASSISTANT, ScreenName::Assistant},
                                   {CONTENT_ID_HOTEL_TOP, ScreenName::Hotel}};
constexpr float HOVER_SCALE = 1.1f, HOVER_SECONDS = 0.1f;
}  // namespace

int TerritoryContent::ContentId() const { return FACILITIES[size_t(_contentEnum)].contentId; }
ScreenName TerritoryContent::GetScreenName() const { return FACILITIES[size_t(_contentEnum)].screen; }

void TerritoryContent::OnCreate() { _outline->SetEnabled(false); }
void TerritoryContent::Hover(bool on) {
  _outline->SetEnabled(on);
  Animate(this, _scaleTrf->scale.x, on ? HOVER_SCALE : 1, HOVER_SECONDS,
          [this](float scale) { _scaleTrf->scale = {scale, scale}; });
}
void TerritoryContent::SetReleaseCondition(int contentId) {
  if (auto* content = MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(contentId))
    _textReleaseCondition->text = content->trigger_string;
  else
    Log::Write(LogType::ERROR, Format("content {0} has no release", contentId));
}
Task<> TerritoryContent::SetSkeletonView(int unitId, std::string loopAnimName) {
  _simpleSkeletonView->object()->SetActive(true);
  _simpleSkeletonView->Construct({}, _modelScale);
  return _simpleSkeletonView->Show(unitId, std::move(loopAnimName));
}
std::unique_ptr<ContentReleaseLockImageSet> TerritoryContent::CreateLockImageSet() const {
  return std::make_unique<ContentReleaseLockImageSet>(_objCloseUI, std::vector{_imageGrayout}, _imageLock,
                                                      _textReleaseCondition);
}
