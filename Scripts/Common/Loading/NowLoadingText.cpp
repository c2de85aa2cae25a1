#include "Scripts/Common/Loading/NowLoadingText.h"

FIELDS_IN(NowLoadingText, Engine::Component, _nowLoadingObj)

void NowLoadingText::Initialize() {
  _showNowLoading.ClearAll();
  _nowLoadingObj->SetActive(false);
}
void NowLoadingText::ShowLoadingText(bool isShow, uint32_t waitKey) {
  isShow ? _showNowLoading.Set(waitKey) : _showNowLoading.Clear(waitKey);
  _nowLoadingObj->SetActive(!_showNowLoading.AllCleared());
}
