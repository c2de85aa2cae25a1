// Covers the screen with the card of a song while its live loads. Hold it in a shared pointer.
#pragma once
#include "Engine/Engine.h"

class SongCardLoading : public std::enable_shared_from_this<SongCardLoading> {
 public:
  // Fades out, shows the card and lets the gauge run. Windows and menus are gone afterwards.
  Engine::Task<> Show(int songId) { return Show(shared_from_this(), songId); }
  // Nothing if it was never shown. Without a live the player gets menus and music back.
  Engine::Task<> Hide(bool isOpened) { return Hide(shared_from_this(), isOpened); }

 private:
  using Card = std::shared_ptr<SongCardLoading>;
  static Engine::Task<> Show(Card card, int songId);
  static Engine::Task<> Hide(Card card, bool isOpened);
  static Engine::Task<> RunGauge(Card card);
  bool _isLoading = false, _isComing = false;
};
