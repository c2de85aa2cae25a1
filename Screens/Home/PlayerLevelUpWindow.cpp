#include "Screens/Home/PlayerLevelUpWindow.h"

#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Home/HomeWindowLook.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(PlayerLevelUpWindow)
FIELDS_IN(PlayerLevelUpWindow, VantorWindow, _beforeLevel, _currentLevel, _rootIconParent, _buttonClose)

static const MadeTemplate look("Window/PlayerLevelUpWindow.template", PlayerLevelUpWindow::Build);

void PlayerLevelUpWindow::Create(int prevLv, int currentLv, std::vector<GiftData> gifts, Next onClose) {
  Common::Inst()->WindowManager->Open<PlayerLevelUpWindow>(
      LayerName::MAIN, WindowName::PLAYER_LEVEL_UP,
      [=](Ptr<PlayerLevelUpWindow> w) { w->Initialize(prevLv, currentLv, gifts); },
      [onClose](Ptr<PlayerLevelUpWindow>) -> Task<> {
        if (onClose) onClose();
        co_return;
      });
}
bool PlayerLevelUpWindow::CreateFromSceneParam(Next onClose) {
  auto scenes = Common::Inst()->SceneChanger;
  if (!scenes->GetParam<bool>("isPlayerLevelUp")) return false;
  const int before = scenes->GetParam<int>("prevPlayerLevel"),
            now = scenes->GetParam<int>("currentPlayerLevel");
  auto gifts = scenes->GetParam<std::vector<GiftData>>("levelUpGiftList");
  for (auto* key : {"isPlayerLevelUp", "prevPlayerLevel", "currentPlayerLevel", "levelUpGiftList"})
    scenes->RemoveParamIfNeeded(key, true);
  Create(before, now, std::move(gifts), std::move(onClose));
  return true;
}
void PlayerLevelUpWindow::Initialize(int prevLv, int currentLv, const std::vector<GiftData>& gifts) {
  SoundManager::Inst()->PlayCommonSE("se_sys_player_lvup");
  _beforeLevel->text = std::to_string(prevLv);
  _currentLevel->text = std::to_string(currentLv);
  for (auto& gift : gifts) {
    GiftIcon::Create(_rootIconParent)->Init(gift, 1);
    if (gift.Type == GiftData::GiftType::ITEM && gift.ID == int(AppConstData::Item::ItemId::FREE_GEM))
      _gemCount += gift.Amount;
  }
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
}
void PlayerLevelUpWindow::Close() {
  if (auto canvas = Common::Inst()->GlobalReceiveAnimationCanvas; canvas && std::exchange(_gemCount, 0) > 0)
    canvas->MoveRewardEndPoint(int(AppConstData::Item::ItemId::FREE_GEM));
  VantorWindow::Close();
}

void PlayerLevelUpWindow::Build(Ptr<SceneObject> root) {
  using namespace HomeWindowLook;
  auto w = root->Add<PlayerLevelUpWindow>();
  auto panel = Panel(root, {900, 640}, "プロデューサーレベルアップ！");
  constexpr Make::TextLook NUMBER{
      .size = 92, .weight = Weight::EXTRA, .color = Palette::DEEP, .align = Align::CENTRE};
  auto level = [&](const char* name, float x, Color color) {
    Write("Lv", panel, {x, 146}, {240, 40}, {.size = 30, .weight = Weight::BOLD, .align = Align::CENTRE},
          "Lv.");
    auto text = Write(name, panel, {x, 176}, {240, 120}, NUMBER);
    text->color = color;
    return text;
  };
  w->_beforeLevel = level("BeforeLevel", 130, Palette::INK);
  w->_currentLevel = level("CurrentLevel", 530, Palette::PINK);
  Put(Make::Icon("Arrow", panel, "double_arrow", 84, {255, 150, 190})->Get<Element>(), {408, 196}, {84, 84});
  auto rewards = Card("Rewards", panel, {60, 312}, {780, 180});
  auto row = rewards->object()->Add<Flow>();
  row->direction = Direction::ROW;
  row->along = Place::CENTRE;
  row->padding = Sides::All(10);
  row->spacing = {14, 0};
  w->_rootIconParent = rewards->object();
  w->_buttonClose = FootButton("ButtonClose", panel, 0, "OK", Make::Face::PINK);
}
