// Tables of animators that belong to the program: `Name.animator` beside the template that uses them. They
// are written like the content's `animators.txt` and outlive every reset.
#pragma once
#include <string>

namespace Engine {
void AddAnimatorFile(const std::string& path, std::string text);
}
