/*
 * Draws one day in one of three looks: the name and picture of its own record, a single unit, or a
 * plain reward. SetCommonUI derives badge, glow, cover and button from the receipt and the opening
 * time, and OnUpdate calls it again if the day opens while the panel is up. The flag _canGetReward
 * set there decides whether a tap claims or opens details, and whether the glow pulses.
 */
#include "Screens/EventTop/LoginBonus/LoginBonusRewardItemManager.h"

#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/Equipment/EquipmentDetailWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/ItemIconLoader.h"
#include "Scripts/AssetCatalog/Loader/RankWordLoader.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"

using namespace Engine;
using GiftType = GiftData::GiftType;

COMPONENT(LoginBonusRewardItemManager)
FIELDS_IN(LoginBonusRewardItemManager, Component, _imgBg, _imgGrayout, _imgCanGetEffect, _imgRank, _imgUnit,
          _imgReward, _txtDay, _txtUnitDressName, _txtCharaName, _txtRewardName, _txtRewardAmount, _objBadge,
          _rootUnit, _rootReward, _btnSelf)

static constexpr const char* BG_PATH =
    "ScreenPrefab/EventTop/Loginbonus/Texture/ui_event_loginbonus.png[event_loginbonus_btn{0:D2}]";
// Radians per second, so one full pulse takes 2π / 3.5, about 1.8 seconds.
static constexpr float PULSE_RATE = 3.5f;

void LoginBonusRewardItemManager::Init(LoginBonusDay day, Action<int> onClick) {
  _day = std::move(day);
  object()->name = Format("Day{0}", Day());
  SetCommonUI();
  _btnSelf->OnlyOnClick(this, [this, onClick] {
    // The flag is read at the tap, not at Init, so a panel whose day has opened since then claims
    // without being filled again.
    if (!_canGetReward) return OpenDetail();
    // Keeps a second tap from claiming again while the request runs. The next Init restores the
    // button unless the day is received.
    _btnSelf->interactable = false;
    onClick(Day());
  });

  const GiftData& first = _day.rewards.front();
  // Both a name and a picture are needed; with just one of them the panel falls back to the
  // rewards.
  const bool isOverridden = !_day.record.name.empty() && _day.record.image_id > 0;
  // The unit must be the sole reward. A unit together with an item takes the plain look, which
  // shows the first reward only.
  const bool isUnit = !isOverridden && _day.rewards.size() == 1 && first.Type == GiftType::UNIT;
  _rootUnit->SetActive(isUnit);
  _rootReward->SetActive(!isUnit);
  if (isOverridden)
    SetOverrideUI();
  else if (isUnit)
    SetUnitUI(first);
  else
    SetRewardUI(first);
  // The last day keeps its special background even when it brings a unit.
  SetBg(_day.isMaxDay ? BgType::LastReward : isUnit ? BgType::Unit : BgType::Reward);
}
void LoginBonusRewardItemManager::SetCommonUI() {
  _canGetReward = !_day.isReceived && _day.IsOpen();
  _txtDay->text = std::to_string(Day());
  _objBadge->SetActive(_canGetReward);
  _imgCanGetEffect->object()->SetActive(_canGetReward);
  _imgGrayout->object()->SetActive(_day.isReceived);
  // A day that is not open yet stays tappable, because the tap then opens its details.
  _btnSelf->interactable = !_day.isReceived;
}
void LoginBonusRewardItemManager::SetOverrideUI() {
  _txtRewardName->text = _day.record.name;
  _txtRewardAmount->text = "";
  ImageAttach::Load(_imgReward, ImageAttach::Hide::NONE,
                    Format(ItemIconLoader::ITEM_PATH, _day.record.image_id));
}
void LoginBonusRewardItemManager::SetUnitUI(const GiftData& reward) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(reward.ID);
  // An unknown unit leaves the pictures and names as they were.
  if (!unit) return;
  auto& loader = *Common::Inst()->AssetLoader;
  loader.UnitIllust.AttachUnitIcon(_imgUnit, reward.ID, token());
  loader.RankWord.AttachRankWordImage(_imgRank, reward.DetailID1, RankWordLoader::FrameType::CENTER);
  _txtCharaName->text = unit->name;
  _txtUnitDressName->text = Format("【{0}】", unit->dress_name);
}
void LoginBonusRewardItemManager::SetRewardUI(const GiftData& reward) {
  _txtRewardName->text = GiftData::GetGiftName(reward.Type, reward.ID);
  _txtRewardAmount->text = Format("<size=20>×</size>{0}", reward.Amount);
  auto& loader = *Common::Inst()->AssetLoader;
  // Other reward types show their name and amount, but get no icon here.
  if (reward.Type == GiftType::EQUIP) loader.Equipment.AttachEquipmentIcon(_imgReward, reward.ID);
  if (reward.Type == GiftType::ITEM) loader.Item.AttachNoframeIcon(_imgReward, reward.ID);
}
// The cover of a received day is its own background, darkened.
void LoginBonusRewardItemManager::SetBg(BgType bgType) {
  _imgGrayout->color = ConstUIColor::GRAYOUT_COLOR;
  // The enum counts from 0 and the sprites from 1, so Unit, which is 1, loads the sprite ending in
  // btn02.
  for (auto& image : {_imgBg, _imgGrayout})
    ImageAttach::Load(image, ImageAttach::Hide::NONE, Format(BG_PATH, int(bgType) + 1));
}

void LoginBonusRewardItemManager::OpenDetail() const {
  // Several rewards share one list window, while a single one opens the window of its type. A type
  // not handled below opens nothing.
  if (_day.rewards.size() > 1)
    return AcquirableRewardWindowSwitcher::Create(_day.rewards, _day.record.name, false);
  const GiftData& reward = _day.rewards.front();
  if (reward.Type == GiftType::UNIT) UnitDetailWindow::Create(reward.ID, reward.DetailID1, reward.DetailID2);
  if (reward.Type == GiftType::EQUIP)
    ShowWindow<EquipmentDetailWindow, &EquipmentDetailWindow::SetupViewByMstData>(reward.ID, 0,
                                                                                  reward.DetailID1);
  if (reward.Type == GiftType::ITEM) ItemDescriptionWindow::Create(reward.ID);
}
void LoginBonusRewardItemManager::OnUpdate() {
  // SetCommonUI sets the flag that this condition tests, so the panel switches over once and not
  // in each frame.
  if (!_canGetReward && !_day.isReceived && _day.IsOpen()) SetCommonUI();  // its day has begun meanwhile
  if (!_canGetReward) return;
  _time += World::current->delta * PULSE_RATE;
  // Maps the sine from -1..1 to 0..1 and then to an alpha of 0..255; a sine of 0 gives 127.
  _imgCanGetEffect->color.a = uint8_t(255 * (std::sin(_time) * .5f + .5f));
}
