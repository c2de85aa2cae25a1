#include "Screens/Assistant/AssistantSpeakingWindow.h"

#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

void AssistantSpeakingWindow::Close() {
  VantorWindow::Close();
  SoundManager::Inst()->StopVoice();
}
