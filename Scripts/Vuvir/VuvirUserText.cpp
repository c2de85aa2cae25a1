#include "Scripts/Vuvir/VuvirUserText.h"

#include "Scripts/Common/Environment.h"

using namespace Engine;

bool VuvirUserText::IsUpdatableEnv(int appID) { return appID == Environment::AppID; }

Task<std::string> VuvirUserText::Inspect(std::string method, std::string textId, std::string text) {
  if (!SdkHandler) throw PlatformError("the platform has not been initialised");
  auto answer = co_await SdkHandler->Inspection(method, textId, WithoutWideCharacters(text)).With(token());
  if (method == "POST") textId = answer.textIds.empty() ? "" : answer.textIds[0];
  if (textId.empty()) throw PlatformError("the platform has not accepted the text");
  co_return textId;
}
Task<std::string> VuvirUserText::CreateUserTextAsync(std::string text) {
  return Inspect("POST", "", std::move(text));
}
Task<std::string> VuvirUserText::UpdateUserTextAsync(int64_t textID, std::string text) {
  return Inspect("PUT", std::to_string(textID), std::move(text));
}

static Task<> Tell(Task<std::string> inspection, VuvirUserText::Receiver receiver) {
  std::string id;
  try {
    id = co_await inspection;
  } catch (const PlatformError& e) {  // nobody is told: an empty id must not be taken for the text's
    Log::Write(LogType::WARNING, e.what());
    co_return;
  }
  receiver(id);
}
void VuvirUserText::CreateUserText(std::string Text, Receiver receiver) {
  Tell(Inspect("POST", "", std::move(Text)), std::move(receiver)).Forget();
}
void VuvirUserText::UpdateUserText(int64_t TextID, std::string Text, Receiver receiver) {
  Tell(Inspect("PUT", std::to_string(TextID), std::move(Text)), std::move(receiver)).Forget();
}
void VuvirUserText::DeleteUserText(int64_t TextID) {
  Tell(Inspect("DELETE", std::to_string(TextID), ""), {}).Forget();
}
