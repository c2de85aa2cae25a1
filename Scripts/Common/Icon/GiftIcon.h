// Shows any reward with the icon of its kind. A tap opens the view that tells of it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/IconSize.h"

class ArtifactIcon;
class CollectionIcon;
class EquipmentIcon;
class InteriorIcon;
class ItemIcon;
class LegionEnergyIcon;
class MusicIcon;
class UnitListIcon;

class GiftIcon : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* Address = "Screen/Common/Icon/GiftIcon.template";
  using GiftType = GiftData::GiftType;
  static Engine::Ptr<GiftIcon> Create(Engine::Ptr<Engine::SceneObject> parent);

  // The scale is that of the icon made for the kind.
  void Init(const GiftData& data, float iconScale);
  void Init(GiftType type, int id, int64_t amount, int detail1, int detail2, float iconScale,
            bool isRewardUp = false) {
    Init(GiftData(type, id, amount, detail1, detail2, false, isRewardUp), iconScale);
  }
  // The same, but an idol's detail view shows her at the rank and level of the reward.
  void InitSpecifyUnitDetailRankAndLevel(const GiftData& data, float iconScale);

  void InactiveAll();
  void SetButtonEnabled(bool isEnabled);
  void SetOnClickEvent(std::function<void()> action);
  void ShowGrayoutView(bool isView);
  void SetSelectIndicatorActive(bool isSelectedIndicator);
  Engine::Ptr<Engine::Element> RectTrf() const { return Get<Engine::Element>(); }
  // None unless it is the one that shows.
  Engine::Ptr<UnitListIcon> GetCharaListIcon() const;
  Engine::Ptr<EquipmentIcon> GetEquipmentIcon() const;
  Engine::Ptr<ItemIcon> GetItemIcon() const;
  Engine::Ptr<InteriorIcon> GetInteriorIcon() const;

 private:
  template <class Icon>
  Icon& Use(Engine::Ptr<Icon>& icon, float scale);
  std::vector<Engine::Ptr<CollectionIcon>> Icons() const;
  void InitUnit(const GiftData& data, float scale, bool isOwnRank);
  void InitItem(const GiftData& data, ItemIcon& icon);
  void InitFrame(int frameId, ItemIcon& icon);
  void InitBadge(int badgeId, ItemIcon& icon);

  Engine::Ptr<ItemIcon> _itemIcon;
  Engine::Ptr<ArtifactIcon> _artifactIcon;
  Engine::Ptr<EquipmentIcon> _equipmentIcon;
  Engine::Ptr<InteriorIcon> _interiorIcon;
  Engine::Ptr<UnitListIcon> _charaListIcon;
  Engine::Ptr<MusicIcon> _musicIcon;
  Engine::Ptr<LegionEnergyIcon> _legionEnergyIcon;
};
