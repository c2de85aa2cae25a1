// The opening movie, over everything, until a tap ends it.
#pragma once
#include "Engine/Engine.h"

class FirstTutorialMovieController {
 public:
  static constexpr const char* MOVIE_TEMPLATE_PATH = "Screen/Tutorial/FirstTutorialMovie.template";
  static constexpr float PREPARE_TIME_OUT = 15;        // seconds; then there is no movie
  using OnDownload = std::function<Engine::Task<>()>;  // runs while it plays; taps count only after that
  static Engine::Task<> Play(OnDownload onDownload = {}, Engine::Token cancellationToken = {});
};
