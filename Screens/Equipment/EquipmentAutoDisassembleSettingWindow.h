// Which accessories the server dismantles as soon as they are found. The setting is fetched each time.
#pragma once
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CheckBoxButton;

class EquipmentAutoDisassembleSettingWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void ShowSetting(const UserEquipmentAutoDisassembleSetting& setting);
  bool IsSettingChanged() const;
  Engine::Task<> OnApply();

  std::vector<Engine::Ptr<CheckBoxButton>> _rankBoxes, _equipTypeBoxes;  // by their numbers, which begin at 1
  Engine::Ptr<Engine::Button> _buttonApply, _buttonReset;

  UserEquipmentAutoDisassembleSetting _setting;  // as the server has it
};
