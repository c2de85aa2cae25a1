// Feeds materials to one accessory for gold, or, on its other tab, dismantles spare accessories.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyView;
class EquipmentDisassemblePreviewView;
class EquipmentReinforceMaterialManager;
class EquipmentReinforcePreviewView;
class EquipmentReinforceSelectMaterialView;
class ToggleTab;

class EquipmentReinforceWindow : public VantorWindow {
 public:
  HAS_FIELDS
  enum class Mode { Reinforce, Disassemble };  // by tab

  void Init(int64_t userEquipmentId, Engine::Action<> onLevelUpSucceeded,
            Engine::Action<> onDisassembleSucceeded);

 private:
  void SwitchMode(Mode mode);  // also drops the choice and reads the player's data again
  void UpdateView();
  Engine::Task<> AcquireEquipmentExpFlow();
  Engine::Task<> DisassembleEquipmentFlow();
  Engine::Task<bool> AskUseLegendEquipmentFlow(std::string askText);  // true at once when none is chosen

  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<EquipmentReinforcePreviewView> _reinforcePreview;
  Engine::Ptr<EquipmentDisassemblePreviewView> _disassemblePreview;
  Engine::Ptr<EquipmentReinforceSelectMaterialView> _selectMaterialView;
  Engine::Ptr<CurrencyView> _goldView;
  std::vector<Engine::Ptr<Engine::SceneObject>> _reinforceOnly, _disassembleOnly;
  Engine::Ptr<Engine::Button> _buttonExecute, _buttonDisassemble, _buttonAutoSetting, _buttonHelp;

  int64_t _baseUserEquipmentId = 0;
  int _beforeLevel = 0;
  Mode _mode = Mode::Reinforce;
  std::shared_ptr<EquipmentReinforceMaterialManager> _materials;
  Engine::Action<> _onLevelUpSucceeded, _onDisassembleSucceeded;
};
