// A charm in the choice for one idol, with what she can do about it: wear it, take it over from a wearer, or
// go and get it.
#pragma once
#include "Engine/Engine.h"

class ArtifactIcon;
struct MstArtifact;
struct UserUnit;

class ArtifactExchangeScrollItem : public Engine::Component {
 public:
  HAS_FIELDS
  enum class State { EQUIP, EXCHANGE, ALREADY_EQUIPPED, CANNOT_EQUIP, GO_AND_GET };
  static State StateOf(const MstArtifact& artifact, const UserUnit& unit);

  void Set(const MstArtifact& artifact, const UserUnit& unit, bool isGoingToGet);

 private:
  void SetAnotherControl(std::string text, Engine::Action<> onClick);
  Engine::Task<> Equip(int artifactId, int64_t userUnitId);

  Engine::Ptr<Engine::Image> _labelBg;
  Engine::Ptr<ArtifactIcon> _artifactIcon;
  Engine::Ptr<Engine::Label> _txtArtifactName, _txtSlotCount, _txtLabelText, _txtAnotherControl;
  Engine::Ptr<Engine::Button> _btnEquip, _btnAnotherControl;
  Engine::Ptr<Engine::SceneObject> _alreadyEquipLabel;
};
