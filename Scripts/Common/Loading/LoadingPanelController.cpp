#include "Scripts/Common/Loading/LoadingPanelController.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Scripts/Common/Loading/NowLoadingText.h"
#include "Scripts/Common/Loading/SceneLoadingGauge.h"
#include "Scripts/Common/Loading/SongListView.h"
#include "Scripts/Common/Loading/TipsController.h"

using namespace Engine;

COMPONENT(LoadingPanelController)
FIELDS_IN(LoadingPanelController, Component, _sizeText, _gauge, _objNowLoadingText, _tipsController,
          _songListView)

void LoadingPanelController::Init() {
  _tipsController->Reset();
  _tipsController->ShowTips(false);
  _gauge->Hide();
  _objNowLoadingText->Initialize();
  _play = false;
}
void LoadingPanelController::Cleanup() {
  _tipsController->Reset();
  _songListView->Dispose();
}
void LoadingPanelController::ShowDownloadGauge(bool isShow) {
  _play = IsSettingProgressMax = false;
  _maxSize = 0;
  isShow ? _gauge->Show(0) : _gauge->Hide();
  _sizeText->text.clear();
}
void LoadingPanelController::StartProgressUpdate(int, uint64_t maxSize) {
  _maxSize = maxSize;
  _gauge->SetProgress(0);
  ShowDownloadSize(0, _maxSize);
  _play = false;
  WaitAsync(0.1f, [this] { _play = true; }).Forget();
}
void LoadingPanelController::OnUpdate() {
  if (_play && !IsSettingProgressMax) UpdateCommonUI();
}
void LoadingPanelController::UpdateCommonUI() {
  float progress = AssetCatalogManager::Inst()->GetTotalProgress();
  _gauge->SetProgress(progress);
  ShowDownloadSize(uint64_t(double(_maxSize) * double(progress)), _maxSize);
  if (progress >= 1) {
    ShowDownLoadInfoAndSize();
    EndDownload();
  }
}
void LoadingPanelController::UpdateCommonUI(int max, int count) {
  if (!_play) return;
  bool isEnd = count >= max;
  _gauge->SetProgress(isEnd ? 1 : float(count) / float(max));
  _sizeText->text = Format("ダウンロード中…({0}/{1})", isEnd ? max : count, max);
  if (isEnd) EndDownload();
}
void LoadingPanelController::EndDownload() {
  _play = false;
  WaitAsync(0.1f, [this] {
    LoadingViewEvent.OnDownloadEnd();
    LoadingViewEvent.OnDownloadEnd.Clear();
  }).Forget();
}
void LoadingPanelController::ShowDownLoadInfoAndSize() {
  _gauge->SetProgress(1);
  ShowDownloadSize(_maxSize, _maxSize);
}
void LoadingPanelController::ShowDownloadSize(uint64_t now, uint64_t max) {
  _sizeText->text = Format("ダウンロード中…({0}/{1})", SizeText(now), SizeText(max));
}
std::string LoadingPanelController::SizeText(uint64_t bytes) {
  constexpr double KB = 1024, MB = KB * KB, GB = MB * KB;
  double size = double(bytes), unit = size >= GB ? GB : size >= MB ? MB : KB;
  return Format("{0:N1}{1}", std::nearbyint(size / unit * 100) / 100,
                unit == GB   ? "GB"
                : unit == MB ? "MB"
                             : "KB");
}
Task<> LoadingPanelController::WaitAsync(float seconds, std::function<void()> action) {
  co_await Seconds(seconds, token());
  action();
}
