// An accessory: its picture in the colours of its rank, its camp, its tier and its level as a row of pips.
#pragma once
#include "Scripts/Common/Icon/CollectionIcon.h"
#include "Scripts/Common/Icon/IconEffectSettingData.h"

struct MstEquipment;

class EquipmentIcon : public CollectionIcon {
 public:
  HAS_FIELDS
  static constexpr const char* Address = "Screen/Common/Icon/EquipmentIcon.template";
  static Engine::Ptr<EquipmentIcon> Create(Engine::Ptr<Engine::SceneObject> parent, float scale);

  void Set(int64_t userEquipmentId);  // of the player
  void Set(int equipmentID, int64_t amount, int level, int tier, int camp);
  void SetAsAcceptingEquiping();  // an empty slot
  void SetPartActive(bool isActive) { _imgPart->object()->SetActive(isActive); }
  void SetTextRichTextOffsetData(const RichTextOffset& style) { style.Apply(_textAmount); }
  void SetTextTmpOffsetData(const RichTextOffset& style) { SetTextRichTextOffsetData(style); }
  void SetDescriptionEvent();  // a tap tells of the accessory
  void OpenViewModeWindow();

  Engine::Ptr<Engine::Image> ImgEquipmentIcon() const { return _imageIcon; }
  IconEffectSettingData ReinforceEffect, EquipEffect;
  int CampID = 0;
  int64_t UserEquipmentId = 0;
  const ::MstEquipment* MstEquipment = nullptr;

 private:
  void ShowPicture(int imageId);
  void ShowRank(int rank);
  void ShowCamp(int camp);
  void ShowTier(int tier);
  void ShowLevel(bool isShow, int level);
  void ShowAmount(int64_t amount);
  Engine::Ptr<Engine::Image> _imgRankPlus, _imgPart, _imgCamp, _imgTier;
  Engine::Ptr<Engine::Label> _textTier, _textAmount;
  std::vector<Engine::Ptr<Engine::Image>> _hideLevelImages, _showLevelImages;
  RichTextOffset _defaultTextColor{{255, 255, 255}, {74, 54, 104}, .2f, .2f};
  int _level = 0;
};

// What an idol's screen shows in one of her four slots.
struct EquipmentInfo {
  int Id = 0, Level = 0, Camp = 0, Tier = 0;
  bool IsShowBadge = false;
  static const EquipmentInfo None;
};
inline const EquipmentInfo EquipmentInfo::None{};
