#include "Scripts/Common/AppData.h"

#include "Engine/Draw/Camera.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Scripts/Common/AppDeviceUUID.h"
#include "Scripts/Common/Common.h"

void AppData::Initialize() {
  if (UUID.empty()) UUID = AppDeviceUUID::LoadOrCreateUUID();
}
std::string AppData::TermsOfUsePrefsKey() { return "CHECK_TERMS_OF_USE" + Common::AccountPrefsKey(); }
bool AppData::IsCheckTermsOfUse() { return Prefs::Load<bool>(TermsOfUsePrefsKey()); }
void AppData::CheckTermsOfUse(bool value) { Prefs::Save(TermsOfUsePrefsKey(), value); }
void AppData::ApplyRenderingSettingsFromImageQuality() const {
  Engine::Cameras::renderScale = ImageQuality == 10 ? 0.85f : 1;
}
