// One idol in full size: as a moving figure or as her picture. Buttons change between the two and let her
// speak.
#pragma once
#include "Engine/Engine.h"

class PuppetController;
class PuppetImage;

class UnitVisualView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* UNIT_RANDOM_VOICE_PATH[] = {
      "Sound/Voice/voice_c{0:D6}_02_012.ogg", "Sound/Voice/voice_c{0:D6}_02_013.ogg",
      "Sound/Voice/voice_c{0:D6}_02_014.ogg", "Sound/Voice/voice_c{0:D6}_02_015.ogg",
      "Sound/Voice/voice_c{0:D6}_06_001.ogg"};
  void Construct(bool isPuppetView, bool isPlayVoice);
  void Show(int unitId);
  void ShowWithAutoHeightAdjustment(int unitId);  // her head in the middle; always as a moving figure
  Engine::Task<Engine::Ptr<PuppetController>> GetPuppetController(int index);
  Engine::Task<> PlayJoyUnit(int unitId);
  void Hide();
  void HidePuppet();
  void HidePicture() { _img_unit->SetEnabled(false); }
  void Dispose() { _showCancellation.Cancel(); }
  Engine::Ptr<Engine::Button> ModelSwitchButton() const { return _modelSwitchButton; }
  Engine::Ptr<Engine::Button> JoyButton() const { return _joyButton; }
  Engine::Ptr<PuppetImage> Puppet() const { return _puppet_unit; }

  // `buttons` gets the two buttons, one after the other.
  static Engine::Ptr<UnitVisualView> Build(Engine::Ptr<Engine::SceneObject> parent,
                                           Engine::Ptr<Engine::SceneObject> buttons);

 private:
  Engine::Task<> ShowAdvPuppet(int unitId, bool isAutoHeight, Engine::Token cancellation);
  void ShowPicture(int unitId, Engine::Token cancellation);
  Engine::Ptr<Engine::Image> _img_unit;
  Engine::Ptr<PuppetImage> _puppet_unit;
  Engine::Ptr<Engine::Button> _modelSwitchButton, _joyButton;
  bool _isPuppetView = true;
  int _nowShowUnitId = -1;
  Engine::CancelSource _showCancellation;
};
