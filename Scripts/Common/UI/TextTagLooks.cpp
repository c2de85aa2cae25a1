#include "Scripts/Common/UI/TextTagLooks.h"

using namespace Engine;

COMPONENT(TextTagLooks)
FIELDS_IN(TextTagLooks, Component, sentence, headLine, subTitle, rule, image, table, row, headCell, cell)

const TextTagLooks& TextTagLooks::Patterns() { return *Templates::Get("TextTagLooks")->Get<TextTagLooks>(); }
