// One message as it is seen: an idol's at the left, the player's at the right.
#pragma once
#include "Engine/Engine.h"

struct TalkMessageData;

class TalkMessageItem : public Engine::Component {
 public:
  struct Side {
    FIELDS(Root, Bubble, Text, Dots, Attachment)
    void Show(const TalkMessageData& target) const;

    Engine::Ptr<Engine::SceneObject> Root, Bubble, Dots;
    Engine::Ptr<Engine::Label> Text;
    Engine::Ptr<Engine::Image> Attachment;
  };
  HAS_FIELDS
  void UpdateItemData(const TalkMessageData& target);

 private:
  Side _unit, _user;
  Engine::Ptr<Engine::Image> _imgUnitIcon;
  Engine::Ptr<Engine::Label> _txtUnitName;
  Engine::Ptr<Engine::SceneObject> _objEndLine;
};
