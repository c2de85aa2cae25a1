// The head of a series of memories: its still, which can be enlarged once it is open, and its memories.
#pragma once
#include "Engine/Engine.h"

class MemoryIconRow;
class MemorySeriesIconL;
class MemorySeriesStillGallery;

class MemoryEpisodeSeriesView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(int seriesId);

 private:
  void SetZoomButton(int seriesId, int openStillCount);

  Engine::Ptr<Engine::Label> _textTitle, _textOpenStill;
  Engine::Ptr<MemorySeriesIconL> _memorySeriesIcon;
  Engine::Ptr<MemoryIconRow> _memoryIcons;
  Engine::Ptr<Engine::Button> _btnDisplayStill;
  Engine::Ptr<Engine::SceneObject> _objZoomGray;
  Engine::Ptr<MemorySeriesStillGallery> _stillGallery;
};
