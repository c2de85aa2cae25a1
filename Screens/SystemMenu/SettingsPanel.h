// Volumes, graphics, licences and the account. Everything takes effect at once; the volumes are saved at the
// end.
#pragma once
#include "Engine/Engine.h"

namespace ConstSettingPanel {
enum { SOUND_SETTING_PAGE_INDEX, GRAPHICS_SETTING_PAGE_INDEX, LICENSE_PAGE_INDEX, OTHER_PAGE_INDEX };
}
class GraphicOption;
class SoundEditSlider;
class ToggleTab;
class SettingsPanel : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int index);

 protected:
  void OnDestroy() override;

 private:
  void SetUpVolumes();
  void SetUpGraphics();

  Engine::Ptr<ToggleTab> _toggleTab;
  std::vector<Engine::Ptr<Engine::SceneObject>> _panels;
  Engine::Ptr<SoundEditSlider> _sliderVolumeBGM, _sliderVolumeSE, _sliderVolumeVoice;
  Engine::Ptr<GraphicOption> _graphicOptions, _performanceOptions, _battleMobOptions, _battleUiEffectOptions;
  Engine::Ptr<Engine::Button> _btnBulkDownload, _btnAccountDelete;
};
