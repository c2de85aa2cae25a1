// The idols that the keep gacha can give, with their chances.
#pragma once
#include "Scripts/Common/Window/OldWindowManager.h"

class KeepGachaIdolIcon;

struct MstKeepGachaLot {
  int lot_id = 0, unit_id = 0, ratio = 0, priority = 0;
  float probability = 0;  // percent
  FIELDS(lot_id, unit_id, ratio, probability, priority)
};

class KeepGachaLineupParts : public Engine::Component {  // a line of two
 public:
  HAS_FIELDS
  static constexpr int CELLS = 2;
  void SetupUI(int index, const MstKeepGachaLot& data);
  void SetActiveBg(bool isActive) { _objBg->SetActive(isActive); }

 private:
  std::vector<Engine::Ptr<Engine::Label>> _textUnitNameList, _textProbabilityList;
  std::vector<Engine::Ptr<KeepGachaIdolIcon>> _rootUnitIconList;
  Engine::Ptr<Engine::SceneObject> _objBg;
};

class KeepGachaLineupWindow : public BaseWindow {
 public:
  HAS_FIELDS
  static void Create(int keepGachaID);
  void SetKeepGachaID(int keepGachaID) { _keepGachaID = keepGachaID; }

 protected:
  Engine::Task<> Init() override;

 private:
  int _keepGachaID = 0;
  Engine::Ptr<KeepGachaLineupParts> _templateKeepGachaLineupParts;
  Engine::Ptr<Engine::ScrollView> _scroll;
  Engine::Ptr<Engine::Button> _buttonClose;
};
