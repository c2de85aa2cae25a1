// What effects over time share: their category is set for each one, and decides how they are shown and
// removed.
#pragma once
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

class BaseDotSettings : public BaseBasicSettings {
 public:
  StateEffectConst::Category Category = StateEffectConst::Category::DOT;
  FIELDS_OF(BaseBasicSettings, Category)
};
template <class Self, class Main>
class DotSettings : public BasicEffectSettings<Self, Main, BaseDotSettings> {
 public:
  StateEffectConst::Category Cate() const override { return this->Category; }
};
