/*
 * Introduces the new idols of a draw one after another and returns a picture of the last. Present
 * runs Introduce for each and MakeWay between two, so the last screen stays up until the caller
 * uses Remove.
 */
#include "Screens/Gacha/GachaNewUnits.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Unit/NewUnitSequence.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

using namespace Engine;

namespace GachaNewUnits {
static constexpr float CHANGE_SECONDS = 0.3f;

static Task<> Introduce(Ptr<ScreenChanger> changer, UserGachaResult idol, Token token) {
  auto sequence = co_await NewUnitSequence::Open(
      changer, {idol.gift_id, idol.detail_id_1, idol.detail_id_2, idol.serif, idol.voice_path}, token);
  co_await NewUnitSequence::UntilSeen(sequence, token);
}
static Task<> MakeWay(Ptr<ScreenChanger> changer, Token token) {
  auto fade = Common::Inst()->Fade;
  // Awaited while the old screen is still there, as the cover is a shot of it.
  co_await fade->SetupFadeImageType(FadeController::FadeImageType::SCREEN_SHOT, token);
  fade->Out(CHANGE_SECONDS, true, false).Forget();
  // The fade itself is not awaited; this wait of the same length stands in for it before the
  // screen goes.
  co_await Seconds(CHANGE_SECONDS, Clock::UNSCALED, token);
  Remove(changer);
  co_await NextFrame(token);
}

Task<Picture> Present(Ptr<ScreenChanger> changer, std::vector<UserGachaResult> results, Token token) {
  std::erase_if(results, [](auto& result) { return !result.is_new; });
  if (results.empty()) co_return Picture();
  // Three new idols mean three Introduce calls and two MakeWay calls.
  for (size_t i = 0; i < results.size(); ++i) {
    if (i > 0) co_await MakeWay(changer, token);
    co_await Introduce(changer, results[i], token);
  }
  co_return co_await Common::Inst()->Capture(1).With(token);
}
void Remove(Ptr<ScreenChanger> changer) { changer->Remove(ScreenName::NewUnitSequence); }
}  // namespace GachaNewUnits
