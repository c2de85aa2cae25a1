// Who has been to the own map, and what they did there.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class FavoriteIcon;

class SugorokuVisitLogParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const UserSugorokuVisitLog& log);

 private:
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Label> _textName, _textDetail, _textVisitTime, _textVisitTimeAgo;
  Engine::Color _calmColor, _prankColor;
};

class SugorokuVisitLogWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<Engine::Label> _textVisitorCount;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<SugorokuVisitLogParts> _templateLog;
  Engine::Ptr<Engine::SceneObject> _notExistUI;
  Engine::Vector2 _spacing;
};
