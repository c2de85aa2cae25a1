#include "Screens/Unit/Reset/UnitResetWindow.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UI/DisabledButtons.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(UnitResetWindow)
FIELDS_IN(UnitResetWindow, VantorWindow, _menuTab, _descriptionText, _txt_invalidMessage,
          _giftItemContentHost, _noCostResetRoot, _enableResetContent, _useCostView, _btn_submit)

static std::string LevelRefusal(const UserUnit& unit) {
  if (unit.IsSample()) return "おためしアイドルはレベルリセットできません";
  if (unit.CampId() == AppConstData::Unit::Camp::PASCUE) return "ゲストのアイドルはレベルリセットできません";
  if (unit.IsInLevelSync()) return "広報室のホームページ掲載中のアイドルは\nレベルリセットできません";
  return unit.level <= 1 ? "Lv1のアイドルはレベルリセットできません" : "";
}
static std::string RankRefusalPrefix(const UserUnit& unit) {
  using namespace AppConstData::Unit;
  if (unit.IsSample()) return "おためし";
  if (unit.CampId() == Camp::OMBRIC) return "オンブリック所属の";
  if (unit.CampId() == Camp::KELDRA) return "ケルドラ所属の";
  if (unit.CampId() == Camp::PASCUE) return "ゲストの";
  if (unit.level > 1 || unit.IsInLevelSync()) return "Lv2以上の";
  if (Rank(unit.rank) < Rank::EPIC) return "UR未満の";
  return unit.potential_level() >= 1 ? "才能開花した" : "";
}
std::string UnitResetWindow::Refusal(Mode mode, const UserUnit& unit) {
  if (mode == Mode::LevelReset) return LevelRefusal(unit);
  const std::string prefix = RankRefusalPrefix(unit);
  return prefix.empty() ? "" : prefix + "アイドルはランクリセットできません";
}

void UnitResetWindow::Init(std::shared_ptr<UnitResetAPI> unitResetAPI, std::shared_ptr<UserUnit> userUnit,
                           Action<> onReset) {
  _unitResetAPI = std::move(unitResetAPI);
  _userUnit = std::move(userUnit);
  _onReset = std::move(onReset);
  const Mode first = _userUnit->level < 2 ? Mode::RankReset : Mode::LevelReset;
  _menuTab->Initialize();
  _menuTab->SetTabSelect(int(first));
  _menuTab->OnChangeTab = [this](int index) { SetUpMode(Mode(index)).Forget(); };
}
Task<> UnitResetWindow::Prepare(Token) { return SetUpMode(Mode(_menuTab->CurrentTabIndex())); }
Task<> UnitResetWindow::SetUpMode(Mode mode) {
  const Token latest = _setUp.Renew(token());
  _btn_submit->interactable = false;
  _enableResetContent->SetActive(false);
  const std::string refusal = Refusal(mode, *_userUnit);
  _txt_invalidMessage->object()->SetActive(!refusal.empty());
  _txt_invalidMessage->text = refusal;
  if (!refusal.empty()) co_return;
  const auto terms = co_await _unitResetAPI->GetTerms(mode, _userUnit->user_unit_id, latest);
  _enableResetContent->SetActive(true);
  ShowGifts(terms.returned);
  ShowCost(mode, terms);
  _btn_submit->OnlyOnClick(this, [this, mode] { return ResetFlow(mode); });
}
void UnitResetWindow::ShowGifts(const std::vector<GiftData>& gifts) {
  _giftItemContentHost->DestroyChildren();
  for (auto& gift : gifts) {
    auto icon = GiftIcon::Create(_giftItemContentHost);
    icon->InitSpecifyUnitDetailRankAndLevel(gift, IconSize::GIFT);
    if (gift.Type == GiftData::GiftType::UNIT) icon->SetButtonEnabled(false);
  }
}
void UnitResetWindow::ShowCost(Mode mode, const UnitResetAPI::Terms& terms) {
  const bool isFree = mode == Mode::LevelReset && terms.cost < 1;
  const int64_t owned = UserItemManager::GetAmount(terms.costItemId, true);
  _noCostResetRoot->SetActive(isFree);
  _useCostView->SetActive(!isFree);
  _descriptionText->object()->SetActive(!isFree);
  _btn_submit->interactable = owned >= terms.cost;
  if (isFree) return;
  _useCostView->SetItemIcon(terms.costItemId);
  _useCostView->Output(owned, owned - terms.cost);
  _descriptionText->text =
      Format(mode == Mode::LevelReset ? "{0}{1}を消費して、レベルをリセットします"
                                      : "{0}{1}を消費して、ランクをリセットします",
             terms.cost, GiftData::GetGiftName(GiftData::GiftType::ITEM, terms.costItemId));
}

Task<> UnitResetWindow::ResetFlow(Mode mode) {
  DisabledButtons busy{_btn_submit};
  const std::string what = mode == Mode::LevelReset ? "Lv" : "ランク";
  const std::string question =
      Format("このアイドルの{0}をリセットします\nこの操作は取り消せません\n\n本当によろしいですか？", what);
  if (!co_await AskYesNo({.Title = "リセット確認", .Message = question}).With(token())) co_return Close();
  co_await UnitResetAPI::SendResetRequest(mode, _userUnit->user_unit_id).With(token());
  _unitResetAPI->IsUpdatedUnitStatus = true;
  _onReset();
  co_await Tell("リセット完了", Format("アイドルの{0}をリセットし\nアイテムを返却しました", what))
      .With(token());
  Close();
}
