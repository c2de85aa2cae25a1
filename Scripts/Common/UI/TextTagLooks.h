// The patterns that tagged texts are put together from. Only its template exists: the patterns are copied.
#pragma once
#include "Engine/Engine.h"

class TextTagLooks : public Engine::Component {
 public:
  HAS_FIELDS
  static const TextTagLooks& Patterns();
  Engine::Ptr<Engine::SceneObject> sentence, headLine, subTitle, rule, image, table, row, headCell, cell;
};
