// The picture of a notice, with the icon of its present while that can be received.
#pragma once
#include "Scripts/Common/MasterData/MstNotice.h"

class ItemIcon;

class NoticeViewItem : public Engine::Component {
 public:
  HAS_FIELDS
  static std::string AddressOf(const MstNotice& notice);
  void ShowPicture(const MstNotice& notice);
  void SetItemIcon(const MstNotice& notice, bool isReceived, Engine::Action<> onIconSelect);

 private:
  void ShowReceived(bool isReceived);

  Engine::Ptr<Engine::Image> _noticeBg;
  Engine::Ptr<Engine::SceneObject> _objPresent;
  Engine::Ptr<ItemIcon> _itemIcon;
};
