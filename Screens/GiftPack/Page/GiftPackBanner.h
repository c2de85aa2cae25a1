// The banner of a group of packs on the pages of events and of the gacha.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/Table.h"

class GiftPackBanner : public Engine::Component {
 public:
  HAS_FIELDS
  struct GiftPackBannerData {
    ::MstGiftPackTab MstGiftPackTab;  // the group's first record, which stands for it
    std::vector<MstGiftPack> MstGiftPackList;

    int GroupId() const { return MstGiftPackTab.group_id; }
    bool IsShowBanner() const;  // its sale is open
  };
  // In the order of the records; a group without packs is left out.
  static std::vector<GiftPackBannerData> GroupsOf(const Table<MstGiftPackTab>& tabs,
                                                  const std::vector<MstGiftPack>& packs);

  Engine::Task<> Show(MstGiftPackTab tab, Engine::Action<> onSelect);
  void SetSelectMarker(bool isSelected) { _selectMarker->SetActive(isSelected); }

 private:
  Engine::Ptr<Engine::Image> _image;
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<Engine::SceneObject> _selectMarker;
  Engine::Ptr<Engine::Button> _button;
};
