// One chapter in the row below the book.
#pragma once
#include "Engine/Engine.h"

struct MstArea;

class ChapterSelectButton : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstArea& area, bool isCleared);
  void SetUI(bool isSelected);
  int AreaId() const { return _areaId; }
  Engine::Ptr<Engine::Button> Button() const { return _button; }

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::SceneObject> _objNormal, _objSelected, _objSuccess;
  Engine::Ptr<Engine::Image> _imgUnit;
  Engine::Ptr<Engine::Label> _textChapterNum, _textChapterName;
  int _areaId = 0;
};
