// The button of the party screen that leads to the choice of songs, where the stage leaves it to the player.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/BattleConst.h"

class PartyEditSongSelectorUi : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(BattleConst::StageMode stageMode, int stageAreaId, int stageId);
  void Hide() { _btnOpen->object()->SetActive(false); }

 private:
  Engine::Ptr<Engine::Button> _btnOpen;
};
