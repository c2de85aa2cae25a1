// Helps whoever has written a name that does not exist.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace Engine {
// Ends a message: "; did you mean ROOT?" where one of the names is nearly the same, else "; there are A, B,
// C".
std::string Suggest(std::string_view name, const std::vector<std::string>& names);
// An error that says so unless `value` is one of them.
void MustBeOneOf(const std::string& what, const std::string& value, const std::vector<std::string>& names);
}  // namespace Engine
