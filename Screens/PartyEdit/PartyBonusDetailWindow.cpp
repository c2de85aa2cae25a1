#include "Screens/PartyEdit/PartyBonusDetailWindow.h"

#include "Screens/PartyEdit/CampBonusIcon.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstPartyBonus.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(PartyBonusDetailWindow)
FIELDS_IN(PartyBonusContentView, Component, _imageBgWhite, _campBonusIcon, _textBonus)
FIELDS_IN(PartyBonusDetailWindow, VantorWindow, _partyBonusContentViews, _textKeldraBonusTexts,
          _imageKeldraBonusBgWhite, _btnClose)

namespace {
constexpr float DIVIDE_RATE_VALUE = 100;
constexpr const char* BONUS_DAMAGE_TEXT = "味方全員の与ダメージが<color=#ff8228>{0}%</color>アップ";
// The rows of the master list: first these, then one for each KELDRA idol.
constexpr std::pair<int, int> SAME_CAMP_GROUPS[]{{3, 0}, {3, 2}, {4, 0}, {5, 0}};
constexpr struct {
  int descriptionId;
  int MstPartyBonus::* value;
} KELDRA_STEPS[]{{25, &MstPartyBonus::damage_cut},
                 {16, &MstPartyBonus::sp_healed},
                 {4, &MstPartyBonus::critical_rate},
                 {11, &MstPartyBonus::critical_damage},
                 {7, &MstPartyBonus::agi}};

Color RowColor(bool isActive) { return isActive ? ConstUIColor::SQUARE_BUTTON_SELECTED : Color(); }
}  // namespace

void PartyBonusContentView::SetBgColor(bool isActiveBonus) { _imageBgWhite->color = RowColor(isActiveBonus); }
void PartyBonusContentView::SetCampBonusIcon(int firstMemberCount, int secondMemberCount) {
  _campBonusIcon->SetByFixed(firstMemberCount, secondMemberCount);
  _campBonusIcon->Btn()->SetEnabled(false);
}

void PartyBonusDetailWindow::Init(PartyEditSceneUtil::PartyBonusShowType type) {
  ShowSameCampBonuses(PartyEditSceneUtil::GetSameCampPartyBonusType(type));
  ShowKeldraBonuses(PartyEditSceneUtil::GetKeldraUnitCount(type));
  _btnClose->OnlyOnClick(this, [this] { Close(); });
}
void PartyBonusDetailWindow::ShowSameCampBonuses(PartyEditSceneUtil::SameCampPartyBonusType kind) {
  auto& bonuses = MasterData::Inst().MASTER_PARTY_BONUS_LIST;
  for (size_t i = 0; i < std::size(SAME_CAMP_GROUPS) && i < bonuses.size(); ++i) {
    auto& row = *_partyBonusContentViews[i];
    row.Init(Format(BONUS_DAMAGE_TEXT, float(bonuses[i].damage_deal) / DIVIDE_RATE_VALUE));
    row.SetBgColor(i + 1 == size_t(kind));
    row.SetCampBonusIcon(SAME_CAMP_GROUPS[i].first, SAME_CAMP_GROUPS[i].second);
  }
}
void PartyBonusDetailWindow::ShowKeldraBonuses(int keldraCount) {
  auto& master = MasterData::Inst();
  for (size_t i = 0; i < std::size(KELDRA_STEPS); ++i) {
    _imageKeldraBonusBgWhite[i]->color = RowColor(int(i) < keldraCount);
    const size_t row = std::size(SAME_CAMP_GROUPS) + i;
    auto* description = master.UnitStatusDescriptionDict.Find(KELDRA_STEPS[i].descriptionId);
    if (!description || row >= master.MASTER_PARTY_BONUS_LIST.size()) continue;
    const int value = master.MASTER_PARTY_BONUS_LIST[row].*KELDRA_STEPS[i].value;
    const std::string number = description->IsShowPercent() ? Format("{0}%", float(value) / DIVIDE_RATE_VALUE)
                                                            : std::to_string(value);
    _textKeldraBonusTexts[i]->text =
        Format("{0}が<color=#ff8228>{1}</color>アップ", description->status, number);
  }
}
