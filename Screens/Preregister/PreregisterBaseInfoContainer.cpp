#include "Screens/Preregister/PreregisterBaseInfoContainer.h"

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Preregister/PreregisterSceneManager.h"
#include "Screens/Preregister/Window/PreregisterPlayerLevelRewardWindow.h"
#include "Screens/Preregister/Window/PreregisterTopicWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/NumberList.h"

using namespace Engine;

COMPONENT(PreregisterBaseInfoContainer)
FIELDS_IN(PreregisterBaseInfoContainer, Component, _spTitleGeneral, _imgTitleLogo, _gaugeLevel, _buttonBunner,
          _buttonPlayerLevelUpReward, _objBannerBadge, _objNextLv, _imageLvMax, _textLv, _textNextLv)

Task<> PreregisterBaseInfoContainer::InitAsync(Ptr<PreregisterSceneManager> manager) {
  _imgTitleLogo->sprite = co_await TryLoadSprite(_spTitleGeneral, token());
  _imgTitleLogo->SetEnabled(bool(_imgTitleLogo->sprite));
  _buttonBunner->OnlyOnClick(this, [this, manager] {
    const Action<> onClose(this, [this, manager, resume = manager->SuspendUnitTouch()] {
      resume();
      SetReadTopic(manager->Data().MstTopicList);
    });
    PreregisterTopicWindow::Create(manager->Data().MstTopicList).Then(onClose);
  });
  _buttonPlayerLevelUpReward->OnlyOnClick(this, [manager] {
    PreregisterPlayerLevelRewardWindow::Create(manager->Data().Status,
                                               manager->Data().MstPlayerLevelRewardList)
        .Then(manager->SuspendUnitTouch());
  });
  UpdateContainer(manager->Data());
}
void PreregisterBaseInfoContainer::UpdateContainer(const PreregisterData& data) {
  _buttonBunner->object()->SetActive(!data.MstTopicList.empty());
  ShowBannerBagdeIfNotRead(data.MstTopicList);
  ShowLevel(data);
}

void PreregisterBaseInfoContainer::ShowLevel(const PreregisterData& data) {
  auto& status = data.Status;
  auto& levels = data.MstPlayerLevelRewardList;
  const bool isMax = status.next_gacha_count_max == 0;
  const auto level = std::ranges::find(levels, status.current_level, &MstPreregisterPlayerLevelReward::level);
  const int need = level == levels.end() ? status.next_gacha_count_max : level->gacha_count;
  _textLv->text = std::to_string(status.current_level);
  _textNextLv->text = std::to_string(status.next_gacha_count_max - status.current_gacha_count);
  _objNextLv->SetActive(!isMax);
  _imageLvMax->SetActive(isMax);
  _gaugeLevel->fillAmount = isMax ? 1 : need > 0 ? float(status.current_gacha_count) / float(need) : 0;
}

void PreregisterBaseInfoContainer::ShowBannerBagdeIfNotRead(const std::vector<MstPreregisterTopic>& topics) {
  auto read = NumbersOf(Prefs::Load<std::string>(KEY_PREREGISTER_TOPIC_READ_LIST));
  if (read.empty()) read = {0};  // an empty text is one piece that is no number
  _objBannerBadge->SetActive(
      std::ranges::any_of(topics, [&](auto& topic) { return !std::ranges::count(read, topic.topic_id); }));
}
void PreregisterBaseInfoContainer::SetReadTopic(const std::vector<MstPreregisterTopic>& topics) {
  std::vector<int> ids;
  for (auto& topic : topics) ids.push_back(topic.topic_id);
  Prefs::Save(KEY_PREREGISTER_TOPIC_READ_LIST, Join(",", ids));
  _objBannerBadge->SetActive(false);
}
