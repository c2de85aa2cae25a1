// Looks for faults of the layout in what is shown: texts that are cut, run over another text or over the edge
// of their ground, and buttons that cannot be touched or scrolled to.
#pragma once
#include <string>
#include <vector>

namespace Sample {
struct LayoutFault {
  std::string what, path, look;  // `look`: the template that the object comes from
};
std::vector<LayoutFault> FindLayoutFaults();
}  // namespace Sample
