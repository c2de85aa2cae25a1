// A label that can fit its height to its text and reveal it character by character.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Label.h"

class ExtendedText : public Engine::Label {
 public:
  HAS_FIELDS
  static constexpr float DEFAULT_PROGRESS_DELAY = 0.05f;
  // May not begin a line; may not end one; stay together as a word.
  static constexpr std::string_view HYP_FRONT =
      ")}]`'\"）｝］】」』》〉〕≫＞’”ァィゥェォッャュョヮヵヶっぁぃぅぇぉっゃゅょゎ-=－＝‐～ー?!？！・:;"
      "：；、。，.";
  static constexpr std::string_view HYP_BACK = "({[`'\"（｛［【「『《〈〔≪＜‘“";
  static constexpr std::string_view HYP_BACK2 = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ_-";
  ENUM_IN_CLASS(ProgressStep, INVALID, START, PLAYING, END)

  bool IsAutoResize = false;
  bool IsAutoHyphenation = false;  // breaks lines by the rules for Japanese
  Engine::Action<Engine::Vector2> OnResize;
  Engine::Action<> OnProgressEnd;
  bool IsProgressPause = false, IsSkipProgress = false;

  void SetText(std::string value);  // starts a running display again
  void ApplyHyphenation();          // puts line feeds in; a text that cannot be broken stays as it is
  void Resize();
  void PlayProgress();
  void SkipProgress();
  bool IsPlayingProgress() const { return _progressStep != ProgressStep::INVALID; }
  // Seconds per character.
  float ProgressDelay() const { return _progressDelay == 0 ? DEFAULT_PROGRESS_DELAY : _progressDelay; }
  void SetProgressDelay(float seconds) { _progressDelay = std::max(0.f, seconds); }
  float ProgressRatio() const;
  bool IsEnd() const { return _progress >= _progressLength; }

 protected:
  void OnUpdate() override;

 private:
  ProgressStep _progressStep = ProgressStep::INVALID;
  int _progress = 0, _progressLength = 0;
  float _progressDelay = 0, _progressTime = 0;
};
