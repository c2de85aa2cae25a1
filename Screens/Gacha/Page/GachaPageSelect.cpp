#include "Screens/Gacha/Page/GachaPageSelect.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Gacha/GachaSceneManager.h"
#include "Screens/Gacha/Page/GachaPortrait.h"
#include "Screens/Gacha/Window/GachaUnitSelectWindow.h"
#include "Screens/Mission/MissionWindow.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(GachaPageSelect)
FIELDS_IN(GachaPageSelect, GachaPageWithTarget, _txtNumAcquireRemainUnit, _txtResetTime,
          _buttonToExtendRewardMission, _imageCampBg, _spriteCampBg, _unitVisualView)
REGISTER TemplateAddress(GachaPageBase::AddressOf(GachaConst::Category::CATEGORY_SELECT), "GachaPageSelect");

Task<> GachaPageSelect::Init(Ptr<GachaSceneManager> gachaSceneManager, int pageID) {
  co_await GachaPageBase::Init(gachaSceneManager, pageID);
  co_await LoadData();
  _buttonToExtendRewardMission->OnlyOnClick(this, AskForExtendRewardMission);
  UpdateUI();
}
Task<> GachaPageSelect::LoadData() {
  const auto reply = co_await Server::Ask(
      "Gacha", "getSelectGachaData",
      {{"gacha_category", _mstGachaPage.category}, {"lotId", FirstGacha().lot_id}}, token());
  _selectableUnitIdList = reply.GetArrayValue<int>("SelectableUnitIdList");
  _limitCount = reply.GetValue<int>("LimitCount");
  _buttonToExtendRewardMission->object()->SetActive(!reply.GetValue<bool>("IsMaxExtendRewardMission"));
}

std::shared_ptr<UserSelectGacha> GachaPageSelect::UserRecord() const {
  return UserData::Inst().USER_SELECT_GACHA.Find(&UserSelectGacha::lot_id, FirstGacha().lot_id);
}
int GachaPageSelect::StoredUnitId() const { return UserRecord() ? UserRecord()->unit_id : 0; }
int64_t GachaPageSelect::RemainingAcquireCount() const {
  return UserRecord() ? _limitCount - UserRecord()->amount : 0;
}
std::string GachaPageSelect::RemainingCountText() const {
  if (!UserRecord()) return "";
  const int64_t rest = RemainingAcquireCount();
  return rest < 1 ? Format("<color=#fe4d7b>0<color=#fafafabf>/{0}", _limitCount)
                  : Format("<color=#fafafa>{0}<color=#fafafabf>/{1}", rest, _limitCount);
}
std::string GachaPageSelect::ResetTimeText(DateTime now) {
  const TimeSpan left = DateTime(now.Year(), now.Month(), 1).AddMonths(1) - now;
  std::string time = Format("{0}分", left.Minutes());
  if (left.TotalHours() >= 1) time = Format("{0}時間", left.Hours()) + time;
  if (left.Days() >= 1) time = Format("{0}日", left.Days()) + time;
  return "あと <color=#ffaa2d>" + time + "</color> 後にリセット";
}

void GachaPageSelect::UpdateUI() {
  GachaPageWithTarget::UpdateUI();
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(TargetUnitId());
  SetDrawButtonsGrayOut(!unit || RemainingAcquireCount() < 1);
  _txtNumAcquireRemainUnit->text = unit ? RemainingCountText() : "";
  _txtResetTime->text = unit ? ResetTimeText(ServerTimeKeeper::Inst().Now()) : "-";
  if (!unit) return;
  if (const size_t index = unit->camp_id - 1; index < _spriteCampBg.size())
    _imageCampBg->address = _spriteCampBg[index];
  _unitVisualView->Show(unit->unit_id).Forget();
}
void GachaPageSelect::OnClickDrawGacha(MstGacha gacha) {
  if (TargetUnitId() && RemainingAcquireCount() < 1) return void(Tell("獲得可能回数が上限に達しました"));
  GachaPageWithTarget::OnClickDrawGacha(std::move(gacha));
}
void GachaPageSelect::SetUnitSelect() {
  const Action<int> choose(this, [this](int unitId) {
    return SetSelectUnit({{"lotId", FirstGacha().lot_id}, {"unitId", unitId}});
  });
  ShowWindow<GachaSelectUnitSelectWindow>(Candidates(), choose, TargetUnitId());
}
void GachaPageSelect::AskForExtendRewardMission() {
  AskYesNo({.Title = "確認",
            .Message = "STARランク以上のアイドルを一定数獲得し、\nスペシャルミッションをクリアすることで\n"
                       "獲得可能数を増やすことができます\n\nスペシャルミッションに移動しますか？"})
      .IfYes([] {
        ShowWindow<MissionWindow>({MissionConst::MissionType::ExtendReward}).Then([] {
          GachaSceneManager::ReloadScene();
        });
      });
}
