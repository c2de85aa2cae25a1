/*
 * Init seats the given fans: it makes them children, adds empty seats, shuffles both together and
 * lets SetLayout place each fan in its line with some jitter.
 */
#include "Screens/Battle/Stage/Fans/StageFanNode.h"

using namespace Engine;
COMPONENT(StageFanNode)

void StageFanNode::Init(const std::vector<Ptr<StageFanUnit>>& fanList) {
  _places = fanList;
  for (auto& f : fanList) f->object()->SetParent(object());
  if (int(_places.size()) < MaxFanCount()) _places.resize(MaxFanCount());
  Random::Shared().Shuffle(_places);
  FrontBorderZ = _random.z;
  SetLayout();
}
void StageFanNode::SetLayout() {
  auto& dice = Random::Shared();
  for (int line = 0; line < _lineCount; ++line)
    for (int i = 0; i < _lineLength; ++i)
      if (auto& f = _places[size_t(line * _lineLength + i)])
        f->object()->position = {
            // Centres the line: six seats two apart run from -5 to 5 before jitter.
            _space.x * (float(i) - .5f * float(_lineLength - 1)) + dice.Range(-_random.x, _random.x),
            dice.Range(-_random.y, _random.y), -_space.y * float(line) + dice.Range(-_random.z, _random.z)};
}
