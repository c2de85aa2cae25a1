#include "Screens/Bag/UnitDetailWindow.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Screens/Unit/Skill/UnitDetailSkillEntryProcess.h"
#include "Screens/Unit/UnitProfileView.h"
#include "Screens/Unit/UnitStatusView.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/UnitPotentialConst.h"

using namespace Engine;

COMPONENT(UnitDetailWindow)
FIELDS_IN(UnitDetailWindow, VantorWindow, _imgUnit, _profileView, _statusView, _skillView, _textDescription,
          _maxRankMaxLevelIndicator, _buttonClose)
static const MadeTemplate look("Window/UnitDetailWindow.template", UnitDetailWindow::Build);

int UnitDetailWindow::WindowParam::InteriorSkillLevel() const {
  return UnitPotentialLevel ? UnitPotentialConst::GetInterirorSkillLevel(UnitId, UnitPotentialLevel) : 0;
}
UnitDetailWindow::WindowParam UnitDetailWindow::WindowParam::ConvertWindowParam(
    std::shared_ptr<UserUnit> unit) {
  return {.UnitId = unit->unit_id,
          .Level = unit->ReferenceLevel(),
          .Rank = unit->ReferenceRank(),
          .UserUnitData = unit,
          .UnitPotentialLevel = unit->potential_level()};
}

void UnitDetailWindow::Create(WindowParam param, Action onCloseWindow) {
  Common::Inst()->WindowManager->Open<UnitDetailWindow>(
      LayerName::MAIN, WindowName::UNIT_DETAIL, [param](Ptr<UnitDetailWindow> w) { w->SetupView(param); },
      [onCloseWindow](Ptr<UnitDetailWindow>) -> Task<> {
        if (onCloseWindow) onCloseWindow();
        co_return;
      });
}
void UnitDetailWindow::Create(int unitID, int rank, int level, Action onCloseWindow) {
  Create(WindowParam{.UnitId = unitID, .Level = level, .Rank = rank}, std::move(onCloseWindow));
}
void UnitDetailWindow::Create(int64_t userUnitId, Action onCloseWindow) {
  if (auto unit = UserData::Inst().USER_UNIT_LIST.Find(userUnitId)) Create(unit, std::move(onCloseWindow));
}
void UnitDetailWindow::Create(std::shared_ptr<UserUnit> userUnit, Action onCloseWindow) {
  Create(WindowParam::ConvertWindowParam(std::move(userUnit)), std::move(onCloseWindow));
}

void UnitDetailWindow::SetupView(const WindowParam& param) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _maxRankMaxLevelIndicator->SetActive(param.IsShowMaxRankAndLevel);
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_imgUnit, param.UnitId, token());
  _statusView->Show(param.UserUnitData ? param.UserUnitData->GetTotalStatusByRefType()
                                       : Status::GetBaseStatus(param.UnitId, param.Rank, param.Level, 0),
                    false);
  _statusView->ShowLevel(param.Level);
  _profileView->ShowRank(param.Rank);
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(param.UnitId);
  if (!unit) return;
  _profileView->SetUnitInfo(*unit);
  _textDescription->text = unit->description;
  UnitDetailSkillEntryProcess(_skillView)
      .EntryNewUnit(*unit, param.Rank, param.Level, param.InteriorSkillLevel(), 0);
}

void UnitDetailWindow::Build(Ptr<SceneObject> root) {
  root->Add<Element>()->Fill();
  root->Add<Canvas>();
  auto window = root->Add<UnitDetailWindow>();
  auto panel = Make::Box("Panel", root, Make::PanelLook(), {1420, 830})->object();
  auto ground = Make::Box("Ground", panel, {.top = {255, 226, 240}, .bottom = {214, 222, 255}, .radius = 34});
  ground->element()->SetAnchors(0, 0, 0, 1);
  ground->element()->SetOffsets({30, 30}, {570, -30});
  window->_imgUnit = Make::Box("ImageUnit", ground->object(), BoxStyle::Flat({}));
  window->_imgUnit->element()->Fill(20, 16, 20, 16);
  window->_imgUnit->preserveAspect = true;
  auto best = Make::Box("MaxRankMaxLevel", ground->object(), BoxStyle::Flat({255, 170, 40}, 24), {190, 48});
  best->element()->SetAnchors(.5f, 0, .5f, 0);
  best->element()->position = {0, 48};
  auto text =
      Make::Text("Text", best->object(), "最大育成時",
                 {.size = 26, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE});
  text->element()->Fill();
  window->_maxRankMaxLevelIndicator = best->object();

  auto side = Make::Line("Side", panel, Direction::COLUMN, 16);
  side->Get<Element>()->Fill(600, 30, 30, 30);
  window->_profileView = UnitProfileView::Build(side->object());
  window->_statusView = UnitStatusView::Build(side->object());
  auto skills = Make::Node("SkillView", side->object());
  window->_skillView = skills->object()->Add<UnitSkillView>();
  window->_skillView->OnBuilt();
  window->_textDescription =
      Make::Text("Description", side->object(), "",
                 {.size = 26, .color = Palette::INK, .wrap = true, .lineSpacing = 1.5f});
  window->_textDescription->element()->grow = 1;
  window->_buttonClose = Make::Button("ButtonClose", side->object(), "閉じる", Make::Face::WHITE);
  window->_buttonClose->Get<Element>()->across = Place::CENTRE;
  window->_buttonClose->Get<Element>()->wish.x = 340;
}
