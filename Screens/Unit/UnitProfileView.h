// Who she is: name, dress, rarity, label, type, job and role.
#pragma once
#include "Engine/Engine.h"

struct MstUnit;

class UnitProfileView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetUnitInfo(const MstUnit& unit);
  void ShowRank(int rank);
  static Engine::Ptr<UnitProfileView> Build(Engine::Ptr<Engine::SceneObject> parent);

 private:
  struct Trait {
    FIELDS(icon, text)
    Engine::Ptr<Engine::Image> icon;
    Engine::Ptr<Engine::Label> text;
    void Show(const Engine::Picture& picture, const std::string& name) const;
  };
  Engine::Ptr<Engine::Label> _textMainName, _textDressName, _textRank;
  Trait _camp, _equipType, _job, _role;
};
