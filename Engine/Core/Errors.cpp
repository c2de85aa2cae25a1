/*
 * Counts, keeps and logs failures; the exception overload takes out the message and hands it to
 * the text one.
 */
#include "Engine/Core/Errors.h"

#include "Engine/Core/Task.h"

namespace Engine {
int Errors::count;
std::string Errors::last;
std::vector<std::string> Errors::list;

void Errors::Report(const std::string& text) noexcept {
  ++count;
  last = text;
  // Past a hundred texts only the count and the last one still change, so count may exceed
  // list.size().
  if (list.size() < 100) list.push_back(text);
  Log::Write(LogType::EXCEPTION, text);
}
void Errors::Report(std::exception_ptr e) noexcept {
  try {
    std::rethrow_exception(e);
  } catch (const Cancelled&) {
  } catch (const std::exception& x) {
    Report(std::string(x.what()));
  } catch (...) {
    Report(std::string("unknown error"));
  }
}
std::vector<std::string> Errors::Take() {
  count = 0;
  last.clear();
  return std::exchange(list, {});
}
}  // namespace Engine
