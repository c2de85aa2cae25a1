#include "Screens/Sugoroku/Window/SugorokuLevelUpWindow.h"

#include "Scripts/Common/Sound/SoundData.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CongratulationsController.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuLevelUpWindow)
FIELDS_IN(SugorokuLevelUpWindow, VantorWindow, _congratulations, _textBeforeLevel, _textCurrentLevel,
          _canvasGroup, _buttonClose)

Task<> SugorokuLevelUpWindow::Create(int beforeLevel, int currentLevel, Token flow) {
  co_await ShowWindow<SugorokuLevelUpWindow>(beforeLevel, currentLevel).With(flow);
}
void SugorokuLevelUpWindow::Init(int beforeLevel, int currentLevel) {
  _textBeforeLevel->text = std::to_string(beforeLevel);
  _textCurrentLevel->text = std::to_string(currentLevel);
}
Task<> SugorokuLevelUpWindow::Celebrate() {
  constexpr float SHOWN_AT_LEAST = 2;
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  SoundManager::Inst()->PlayCommonSE(SoundData::SE::SE_COMMON_CONGRATULATIONS);
  _congratulations->SetStagingType(CongratulationsController::StagingTypeEnum::LevelUp);
  _congratulations->Reveal(_canvasGroup).Forget();

  co_await Seconds(SHOWN_AT_LEAST, Clock::UNSCALED, token());
  _buttonClose->interactable = true;
}
