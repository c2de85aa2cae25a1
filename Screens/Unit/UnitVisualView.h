// One idol in full size: as a moving figure or as her picture. Buttons, where the template has them, change
// between the two and let her speak.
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

  static std::string BackgroundOf(int campId) {
    return Engine::Format("Gacha/Bg/gacha_label_bg{0:D2}.png", campId);
  }

  void Construct(bool isPuppetView, bool isPlayVoice);
  void Show(int unitId);                          // an idol who still loads is given up
  void ShowWithAutoHeightAdjustment(int unitId);  // her head in the middle; always as a moving figure
  Engine::Task<> ShowAdvPuppet(int unitId, bool isAutoHeight, Engine::Token cancellation);
  void ShowPicture(int unitId, Engine::Token cancellation);
  Engine::Task<Engine::Ptr<PuppetController>> GetPuppetController(int index);  // once it is there
  Engine::Task<> PlayJoyUnit(int unitId);
  void Hide();
  void HidePuppet();
  void HidePicture() { _img_unit->SetEnabled(false); }
  void Dispose() { _showCancellation.Cancel(); }

  Engine::Ptr<Engine::Button> ModelSwitchButton() const { return _modelSwitchButton; }
  Engine::Ptr<Engine::Button> JoyButton() const { return _joyButton; }
  Engine::Ptr<PuppetImage> Puppet() const { return _puppet_unit; }

 private:
  static constexpr int NOBODY = -1;
  void CentreHead(Engine::Ptr<Engine::SceneObject> model);

  Engine::Ptr<Engine::Image> _img_unit;
  Engine::Ptr<PuppetImage> _puppet_unit;
  Engine::Ptr<Engine::Button> _modelSwitchButton, _joyButton;
  float _modelScale = 1;
  Engine::Vector2 _modelOffset;

  bool _isPuppetView = true;
  int _nowShowUnitId = NOBODY;
  Engine::CancelSource _showCancellation;
  Engine::EventBase::Id _heightAdjustment;
};
