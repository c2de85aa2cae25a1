#include "Screens/PartyEdit/PartySelectFollowWindow.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Screens/Unit/UnitListIcon.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(PartySelectFollowWindow)
FIELDS_IN(PartySelectFollowWindow, VantorWindow, _rootFollower, _rootMembers, _textDetail, _btnConfirm,
          _btnClose)
static const MadeTemplate look("Window/PartySelectFollowWindow.template", PartySelectFollowWindow::Build);

void PartySelectFollowWindow::Create(Members members, int follower, int followed, OnSelect onSelect) {
  Common::Inst()->WindowManager->Open<PartySelectFollowWindow>(
      LayerName::MAIN, WindowName::PARTY_SELECT_FOLLOW_WINDOW,
      [=](Ptr<PartySelectFollowWindow> window) { window->Init(members, follower, followed, onSelect); });
}
void PartySelectFollowWindow::Build(Ptr<SceneObject> root) {
  auto window = root->Add<PartySelectFollowWindow>();
  root->Add<Element>()->Fill();
  root->Add<Canvas>();
  auto panel = Make::Line("Panel", root, Direction::COLUMN, 24, Sides::Of(56, 40));
  panel->object()->Add<Image>()->look = Make::PanelLook();
  panel->Get<Element>()->size = {1040, 0};
  panel->Get<Element>()->fitHeight = true;
  auto line = [&](const char* name, float gap) {
    auto row = Make::Line(name, panel->object(), Direction::ROW, gap);
    row->Get<Element>()->across = Place::CENTRE;
    return row->object();
  };
  Make::Text("Title", panel->object(), "フォローするアイドル",
             {.size = 38, .weight = Weight::EXTRA, .color = Palette::DEEP, .align = Align::CENTRE});
  window->_rootFollower = line("Follower", 0);
  window->_textDetail = Make::Text("Detail", panel->object(), "いっしょに歌うメンバーを選んでください",
                                   {.size = 28, .color = Palette::INK, .align = Align::CENTRE, .wrap = true});
  window->_rootMembers = line("Members", 20);
  auto foot = line("Foot", 40);
  window->_btnClose = Make::Button("ButtonClose", foot, "キャンセル", Make::Face::WHITE);
  window->_btnConfirm = Make::Button("ButtonConfirm", foot, "決定");
}

void PartySelectFollowWindow::Init(const Members& members, int follower, int followed, OnSelect onSelect) {
  _followed = followed;
  if (auto& unit = members[size_t(follower)]) {
    UnitListIcon::Create(_rootFollower, .9f)->Set(unit);
    if (auto* follow = MasterData::Inst().MASTER_UNIT_FOLLOW_LIST.Find(unit->unit_id))
      _textDetail->text = follow->detail_for_select;
  }
  for (int i = 0; i < int(members.size()); ++i) {
    auto icon = UnitListIcon::Create(_rootMembers, .8f);
    _icons.push_back(icon);
    icon->object()->SetActive(members[size_t(i)] && i != follower);
    if (members[size_t(i)]) icon->Set(members[size_t(i)]);
    icon->RegisterOnClickAction([this, i] {
      SoundManager::Inst()->PlayButtonSE();
      _followed = _followed == i ? -1 : i;
      UpdateCharaListIcon();
    });
  }
  UpdateCharaListIcon();
  _btnConfirm->OnlyOnClick(this, [this, onSelect] {
    if (onSelect) onSelect(_followed);
    Close();
  });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
}
void PartySelectFollowWindow::UpdateCharaListIcon() {
  for (int i = 0; i < int(_icons.size()); ++i) _icons[size_t(i)]->SetSelectIndicatorActive(i == _followed);
}
