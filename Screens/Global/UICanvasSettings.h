// The sorting of a canvas, which others may change for a while.
#pragma once
#include "Engine/Engine.h"

class UICanvasSettings {
 public:
  UICanvasSettings(Engine::Ptr<Engine::Canvas> canvas, int sortOrderId, int sortLayerId)
      : _initSortOrderId(sortOrderId), _initSortLayerId(sortLayerId), _canvas(canvas) {}
  int SortOrderId() const { return _canvas->sortingOrder; }
  int SortLayerId() const { return _canvas->sortingLayer; }
  // With `isOverrideDefaultData` the first values come back, whatever is asked for.
  void SetCanvasSorting(int sortLayerId, int sortingOrder, bool isOverrideDefaultData) {
    _canvas->sortingLayer = isOverrideDefaultData ? _initSortLayerId : sortLayerId;
    _canvas->sortingOrder = isOverrideDefaultData ? _initSortOrderId : sortingOrder;
    _canvas->overrideSorting = !isOverrideDefaultData;
  }

 private:
  int _initSortOrderId, _initSortLayerId;
  Engine::Ptr<Engine::Canvas> _canvas;
};
