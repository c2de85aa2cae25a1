// The templates and layout files of the whole program.
#pragma once
#include <string>

namespace Sample {
void LoadLooks();
void ShowLook(const std::string& className);  // as the template has it, before any code has filled it
}  // namespace Sample
