// Lets play scripts harm the downloaded bundles, counted from 0 in the order of their files' names:
//   bundle delete N   removes its file
//   bundle damage N   overwrites the second half of its file
//   bundle whole      fails unless every harmed file is again what it was
#pragma once
#include <map>
#include <string>

namespace Sample {
class BundleTrials {
 public:
  BundleTrials();

 private:
  void Harm(const std::string& how, size_t number);
  void CheckWhole() const;
  std::map<std::string, std::string> _harmed;  // the bytes that each file had
};
}  // namespace Sample
