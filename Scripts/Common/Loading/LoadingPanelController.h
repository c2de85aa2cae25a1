// What covers the game while it waits: the download gauge with its size line, the now-loading text, the tips
// and the song card.
#pragma once
#include "Engine/Engine.h"

class NowLoadingText;
class SceneLoadingGauge;
class SongListView;
class TipsController;

class LoadingPanelController : public Engine::Component {
 public:
  HAS_FIELDS
  struct LoadingEvent {
    Engine::Event<> OnDownloadEnd;
  } LoadingViewEvent;
  bool IsSettingProgressMax = false;  // the caller reports counts itself
  Engine::Ptr<SceneLoadingGauge> Gauge() const { return _gauge; }
  Engine::Ptr<::NowLoadingText> NowLoadingText() const { return _objNowLoadingText; }
  Engine::Ptr<TipsController> Tips() const { return _tipsController; }
  Engine::Ptr<::SongListView> SongListView() const { return _songListView; }

  void Init();
  void Cleanup();  // at every pass through the title
  void ShowDownloadGauge(bool isShow);
  void StartProgressUpdate(int maxProgressCount, uint64_t maxSize);
  void UpdateCommonUI(int max, int count);  // so many of so many are loaded
  void ShowDownLoadInfoAndSize();
  static std::string SizeText(uint64_t bytes);

 protected:
  void OnUpdate() override;

 private:
  void UpdateCommonUI();
  void ShowDownloadSize(uint64_t now, uint64_t max);
  void EndDownload();
  Engine::Task<> WaitAsync(float seconds, std::function<void()> action);

  Engine::Ptr<Engine::Label> _sizeText;
  Engine::Ptr<SceneLoadingGauge> _gauge;
  Engine::Ptr<::NowLoadingText> _objNowLoadingText;
  Engine::Ptr<TipsController> _tipsController;
  Engine::Ptr<::SongListView> _songListView;
  uint64_t _maxSize = 0;
  bool _play = false;
};
