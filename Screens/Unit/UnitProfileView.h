// Who she is: icon, name, dress, label, type, job and role.
#pragma once
#include "Engine/Engine.h"

class UnitListIcon;
struct MstUnit;
struct UserUnit;

class UnitProfileView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const MstUnit& unit, int rank, int level);
  void Show(const MstUnit& unit, std::shared_ptr<UserUnit> userUnit);
  void SetUnitInfo(const MstUnit& unit);

 private:
  struct Trait {
    FIELDS(root, icon, text)
    Engine::Ptr<Engine::SceneObject> root;
    Engine::Ptr<Engine::Image> icon;
    Engine::Ptr<Engine::Label> text;
    template <class Row>
    void Show(const Engine::Picture& picture, const Row* row) const;  // nothing without a row
  };
  Engine::Ptr<Engine::Label> _textMainName, _textDressName;
  Engine::Ptr<UnitListIcon> _unitListIcon;
  Trait _camp, _equipType, _job, _role;
};
