#include "Screens/Unit/RankUp/UnitRankUpConfirmWindow.h"

#include "Screens/Unit/RankUp/RankChangeView.h"
#include "Screens/Unit/RankUp/RankUpUsedMaterialsView.h"
#include "Screens/Unit/RankUp/UnitRankUpResultWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using AppConstData::ContentRelease::ContentID::CONTENT_ID_UNIT_RANK_UP;

COMPONENT(UnitRankUpConfirmWindow)
FIELDS_IN(UnitRankUpConfirmWindow, VantorWindow, _changeView, _materialsView, _btn_executeRankUp, _btn_cancel)

void UnitRankUpConfirmWindow::Init(int64_t rankUpBaseUserUnitId, std::vector<int> materialDataList,
                                   Action<> rankUpAction, int tutorialContentID) {
  _baseUserUnitId = rankUpBaseUserUnitId;
  _materialDataList = std::move(materialDataList);
  _rankUpAction = std::move(rankUpAction);
  _tutorialContentID = tutorialContentID;
  _btn_cancel->OnlyOnClick(this, [this] { Close(); });
  auto unit = UserData::Inst().GetUserUnitById(_baseUserUnitId);
  if (!unit) return;
  _nextUnitRank = unit->rank + 1;
  _changeView->Show(
      *unit, {_nextUnitRank, unit->ReferenceLevel(), unit->interior_skill_level(), unit->potential_level()},
      RankChangeView::Change::RISE);
  _materialsView->Show(_materialDataList);
  _btn_executeRankUp->OnlyOnClick(this, &UnitRankUpConfirmWindow::AsyncExecuteRankUp);
}

Task<> UnitRankUpConfirmWindow::AsyncExecuteRankUp() {
  _btn_executeRankUp->interactable = false;
  Finally release([this] {
    if (_btn_executeRankUp && !IsCloseCalled()) _btn_executeRankUp->interactable = true;
  });
  co_await Server::Change("UnitReinforce",
                          _tutorialContentID == CONTENT_ID_UNIT_RANK_UP ? "tutorialRankUp" : "rankUp",
                          {{"user_unit_id", _baseUserUnitId},
                           {"material_item_list", UtilRankUp::ToMaterialText(_materialDataList)}})
      .With(token());
  IsPlayCloseSE = false;
  co_await ShowResult();
  Close();
}
Task<> UnitRankUpConfirmWindow::ShowResult() {
  auto result = co_await Common::Inst()->WindowManager->OpenAsync<UnitRankUpResultWindow>(
      LayerName::MAIN, "UnitRankUpResultWindow",
      [id = _baseUserUnitId, rank = _nextUnitRank, onOpen = _rankUpAction](auto window) {
        onOpen();
        window->Init(id, int(AppConstData::Unit::UnitRefType::NONE), rank).Forget();
      },
      [](auto) -> Task<> { co_return SoundManager::Inst()->StopVoice(); }, false);
  auto unit = UserData::Inst().GetUserUnitById(_baseUserUnitId);
  if (!result || !unit) co_return;
  const char* voice = UtilRankUp::IsTopRankOfGrade(unit->Grade(), unit->rank) ? UtilSystemVoice::MAX_RANK
                                                                              : UtilSystemVoice::RANK_UP;
  UtilSystemVoice::PlayVoice(Format(voice, unit->unit_id), result->token(), unit->unit_id);
}
