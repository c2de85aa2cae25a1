#include "Screens/PartyEdit/PartyBonusDetailWindow.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Screens/PartyEdit/CampBonusIcon.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstPartyBonus.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(PartyBonusDetailWindow)
FIELDS_IN(PartyBonusDetailWindow, VantorWindow, _rows, _keldraRows, _texts, _keldraTexts, _btnClose)
static const MadeTemplate look("Window/PartyBonusDetailWindow.template", PartyBonusDetailWindow::Build);

void PartyBonusDetailWindow::Create(PartyEditSceneUtil::PartyBonusShowType type) {
  Common::Inst()->WindowManager->Open<PartyBonusDetailWindow>(
      LayerName::MAIN, WindowName::PARTY_BONUS_DETAIL_WINDOW,
      [type](Ptr<PartyBonusDetailWindow> window) { window->Init(type); });
}

void PartyBonusDetailWindow::Build(Ptr<SceneObject> root) {
  auto window = root->Add<PartyBonusDetailWindow>();
  root->Add<Element>()->Fill();
  root->Add<Canvas>();
  auto panel = Make::Line("Panel", root, Direction::COLUMN, 10, Sides::Of(56, 34));
  panel->object()->Add<Image>()->look = Make::PanelLook();
  panel->Get<Element>()->size = {1040, 0};
  panel->Get<Element>()->fitHeight = true;
  auto heading = [&](const char* text, float size) {
    Make::Text("Heading", panel->object(), text,
               {.size = size, .weight = Weight::EXTRA, .color = Palette::DEEP, .align = Align::CENTRE});
  };
  auto row = [&](std::vector<Ptr<Image>>& rows, std::vector<Ptr<Label>>& texts, float height) {
    auto line = Make::Line("Row", panel->object(), Direction::ROW, 24, Sides::Of(24, 0));
    line->Get<Element>()->wish.y = height;
    rows.push_back(line->object()->Add<Image>());
    return [&texts, line] {
      auto text = Make::Text("Text", line->object(), "", {.size = 28, .color = Palette::INK});
      text->Get<Element>()->grow = 1;
      texts.push_back(text);
    };
  };
  heading("ユニットボーナス", 38);
  heading("同じレーベルのアイドルを組み合わせると発動します", 24);
  for (auto [first, second] : {std::pair(3, 0), {3, 2}, {4, 0}, {5, 0}}) {
    auto addText = row(window->_rows, window->_texts, 80);
    auto icon = CampBonusIcon::Build(window->_rows.back()->object(), "Bonus");
    icon->SetByFixed(first, second);
    icon->Btn()->SetEnabled(false);
    icon->Get<Element>()->across = Place::CENTRE;
    addText();
  }
  heading("ケルドラのアイドルは、1人ごとに効果が増えます", 24);
  for (int i = 0; i < KELDRA_BONUS_COUNT; ++i) row(window->_keldraRows, window->_keldraTexts, 54)();
  window->_btnClose = Make::Button("ButtonClose", panel->object(), "閉じる", Make::Face::WHITE);
  window->_btnClose->Get<Element>()->across = Place::CENTRE;
}

void PartyBonusDetailWindow::Init(PartyEditSceneUtil::PartyBonusShowType type) {
  auto& master = MasterData::Inst();
  auto& bonuses = master.MASTER_PARTY_BONUS_LIST;
  auto show = [](Ptr<Image> row, bool isActive) {
    row->look = BoxStyle::Flat(isActive ? ConstUIColor::SQUARE_BUTTON_SELECTED : Color{244, 240, 250}, 18);
  };
  const int kind = int(PartyEditSceneUtil::GetSameCampPartyBonusType(type));
  for (int i = 0; i < int(_rows.size()); ++i) {
    show(_rows[size_t(i)], i == kind - 1);
    if (i < int(bonuses.size()))
      _texts[size_t(i)]->text = Format("味方全員の与ダメージが<color=#ff8228>{0}%</color>アップ",
                                       float(bonuses[size_t(i)].damage_deal) / 100);
  }
  static constexpr struct {
    int description;
    int MstPartyBonus::* value;
    const char* name;  // until the glossary has one
  } steps[KELDRA_BONUS_COUNT]{{25, &MstPartyBonus::damage_cut, "被ダメージ軽減"},
                              {16, &MstPartyBonus::sp_healed, "SP回復"},
                              {4, &MstPartyBonus::critical_rate, "クリティカル率"},
                              {11, &MstPartyBonus::critical_damage, "クリティカルダメージ"},
                              {7, &MstPartyBonus::agi, "スピード"}};
  const int count = PartyEditSceneUtil::GetKeldraUnitCount(type);
  for (int i = 0; i < KELDRA_BONUS_COUNT; ++i) {
    show(_keldraRows[size_t(i)], i < count);
    if (i + 4 >= int(bonuses.size())) continue;
    auto& step = steps[i];
    auto* description = master.UnitStatusDescriptionDict.Find(step.description);
    const int value = bonuses[size_t(i) + 4].*step.value;
    const bool isPercent = description ? description->IsShowPercent() : step.value != &MstPartyBonus::agi;
    _keldraTexts[size_t(i)]->text =
        Format("{0}人　{1}が<color=#ff8228>{2}{3}</color>アップ", i + 1,
               description ? description->status : step.name, isPercent ? float(value) / 100 : float(value),
               isPercent ? "%" : "");
  }
  _btnClose->OnlyOnClick(this, [this] { Close(); });
}
