/*
 * Checks typed text by the server's verdict and by its length. CheckAsync leaves the verdict to
 * HasPassed, which also takes replies of other requests; a failed check tells the player by
 * itself, so callers need only the bool.
 */
#include "Scripts/Common/NGWordCheckAPI.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

Task<bool> NGWordCheckAPI::CheckAsync(bool isStrict, std::vector<std::string> texts, Token token) {
  co_return HasPassed(co_await Server::Ask("NGWordCheck", "check",
                                           {{"texts", Join(",", texts)}, {"isStrict", isStrict}}, token));
}
bool NGWordCheckAPI::HasPassed(const APIResult& reply) {
  const auto passed = reply["NGWordCheckAPI"]["status"].Rows<bool>();
  // A single false fails the whole set: true, false, true counts 1.
  const bool hasPassed = std::ranges::count(passed, false) == 0;
  if (!hasPassed) Tell("エラー", "NGワードが含まれています");
  return hasPassed;
}
bool NGWordCheckAPI::AdmitLength(const std::string& name, int minLength, int maxLength) {
  const int length = LengthOf(name);
  if (length < minLength) Tell("エラー", Format("名前は{0}文字以上にしてください", minLength));
  if (length > maxLength) Tell("エラー", Format("名前は{0}文字以内にしてください", maxLength));
  // Both limits are allowed lengths.
  return length >= minLength && length <= maxLength;
}
