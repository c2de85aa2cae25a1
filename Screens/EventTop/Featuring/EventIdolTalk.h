// The featured idol in person. She says one of her lines, and another one when she is touched.
#pragma once
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Puppet/PuppetImageEventHandler.h"

class PuppetImage;

class EventIdolTalk : public Engine::Component {
 public:
  HAS_FIELDS
  void SetUnitView(Table<MstUnitSerif> serifs);  // without lines nobody is shown
  void SetPuppetActive(bool active);             // off: she falls silent and ignores touches

 protected:
  void OnDisable() override;

 private:
  Engine::Task<> ShowPuppet(int unitId, Engine::Token latest);
  void SayAnotherLine();
  void ShowExpression();
  Engine::Task<> PlayVoice(MstUnitSerif serif, Engine::Token latest);

  Engine::Ptr<PuppetImage> _puppetImage;
  Engine::Ptr<Engine::Label> _textSerif;
  float _puppetScale = 1;
  Engine::Vector2 _puppetOffset;

  Table<MstUnitSerif> _serifs;
  std::optional<int> _currentSerif;
  PuppetImageEventHandler _puppetImageEventHandler;
  Engine::CancelSource _puppetLoad, _voiceLoad;
};
