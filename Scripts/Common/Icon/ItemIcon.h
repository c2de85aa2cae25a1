// An item with its amount, and the marks of what it is: a camp's, limited in time, of the highest rank.
#pragma once
#include "Scripts/Common/Icon/CollectionIcon.h"

class ItemIcon : public CollectionIcon {
 public:
  HAS_FIELDS
  static constexpr const char* Address = "Screen/Common/Icon/ItemIcon.template";
  static Engine::Ptr<ItemIcon> Create(Engine::Ptr<Engine::SceneObject> parent, float scale);

  void Init(int itemID, int64_t amount, Action onClick = {}, bool check = false,
            bool isViewByContainOneValue = false, bool isShowCamp = false);
  void SetItemIcon(int itemId);
  void SetItemIcon(Engine::Picture sprite) { SetPicture(std::move(sprite)); }  // none leaves it clear
  void SetRankPlusIcon(int rank);
  void SetRankUpItemFrame(int rank);
  void SetCamp(bool enable, Engine::Picture sprite = {});  // without one that of the item's idol

  void SetTextAmount(int64_t amount) { SetTextAmount(std::to_string(amount)); }
  void SetTextAmount(std::string text);
  // Both amounts; the owned one is coloured when it is too small.
  void SetTextNeedAmount(int64_t possessAmount, int64_t needAmount, const std::string& missingColorCode);
  void SetTextTmpOffsetData(const RichTextOffset& style) { style.Apply(_textAmount); }
  void SetColorAmount(Engine::Color color) { _textAmount->color = color; }

  void SetDescriptionEvent();  // a tap tells of the item
  void OpenDescriptionWindow();
  void SetGrayoutView(bool isView) { ShowGrayoutView(isView); }
  void SetBadge(bool isActive) { SetBadgeActive(isActive); }
  void SetPlusIconEnable(bool isActive) { _commonPart->ShowPlusIcon(isActive); }
  void ShowCheckIcon(bool isShow) { _imgCheckIcon->object()->SetActive(isShow); }
  void SetMaxRankEnable(bool isActive) { _imgMaxRank->object()->SetActive(isActive); }
  void SetLimitedDateEnable(bool isActive) { _imgLimitedDate->object()->SetActive(isActive); }
  void SetItemLimitedDateVisible(bool isVisible) { _isItemLimitedDateVisible = isVisible; }

 private:
  Engine::Ptr<Engine::Label> _textAmount;
  Engine::Ptr<Engine::Image> _imgCamp, _imgLimitedDate, _imgRankPlusIcon, _imgCheckIcon, _imgMaxRank;
  RichTextOffset _defaultTextColor{{255, 255, 255}, {74, 54, 104}, .2f, .2f};
  int _itemID = 0;
  bool _isItemLimitedDateVisible = false;
};
