// A notice that the player can switch off for the rest of the day.
#pragma once
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CheckboxWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct InitMember {  // what the caller fills
    Engine::Ptr<Engine::Label> Title, Message, CheckBoxText, OkButtonText;
    Engine::Ptr<CheckboxWindow> Window;
  };
  // On a day on which the box has been ticked the action runs at once.
  static void Create(std::string prefsKey, LayerName layerName, std::function<void(const InitMember&)> onInit,
                     std::function<void()> onAction);
  void Init(std::string prefsKey, std::function<void(const InitMember&)> onInit,
            std::function<void()> onAction);
  void Initialize(std::function<void(const InitMember&)> onInit, std::function<void()> onAction);

 private:
  void OnClickDayCheck(bool value);
  Engine::Ptr<Engine::Label> _title, _message;
  Engine::Ptr<CheckBoxButton> _checkBoxButton;
  Engine::Ptr<Engine::Button> _okButton;
  Engine::Ptr<Engine::Label> _okButtonText;
  std::string _prefsKey;
};
