// Tells of an item: what it is for, how many there are, where it comes from.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CommonUIButton;
struct MstItem;

class ItemDescriptionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr const char* REMAIN_TIME_TEXT = "\n<size=24><color=#ff4b78>使用期限{0}日</color></size>";

  static void Create(int itemId, bool isItemLimitedDateVisible = false);  // with what the player has of it
  static void Create(int itemId, int64_t amount, int campId, bool isItemLimitedDateVisible,
                     std::function<void()> onClose = {});
  void Init(int itemId, int64_t amount, bool isItemLimitedDateVisible);
  void InitEpisodeReward(std::string imageIconPath, int rank, std::string episodeTitle,
                         std::string episodeSubTitle, std::string episodeCondition);
  static bool IsSelectableBox(int itemId);

 private:
  void SetProbabilityButton(const MstItem& item);
  static std::string AmountText(const MstItem& item, int64_t amount);
  // Lines below the description; each is empty for items that it does not concern.
  static std::string HoldingLimitText(const MstItem& item);
  static std::string IdleRewardText(const MstItem& item);
  static std::string LimitText(const MstItem& item, int64_t amount, bool preview);

  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<Engine::SceneObject> _rootItemIcon;
  Engine::Ptr<Engine::Label> _itemAmount, _captionRoute, _textRoute, _textDescription;
  Engine::Ptr<CommonUIButton> _buttonProb;
};
