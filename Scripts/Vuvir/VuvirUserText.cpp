#include "Scripts/Vuvir/VuvirUserText.h"

#include "Engine/Data/Format.h"
#include "Engine/Data/Written.h"

using namespace Engine;

bool VuvirUserText::IsUpdatableEnv(int appID) { return appID == Environment::AppID; }

static const char* MethodOf(VuvirUserText::Route route) {
  if (route == VuvirUserText::Route::Create) return "POST";
  return route == VuvirUserText::Route::Update ? "PUT" : "DELETE";
}
Task<std::string> VuvirUserText::ChagneUserText(VuvirTextData item, Route route) {
  Log::Write(LogType::LOG, Format("Inspection:{0}:{1}:{2}:{3}", Value(route).ToText(), item.APP_ID,
                                  item.TEXT_ID, item.DATA));
  if (!SdkHandler) throw PlatformError("the platform has not been initialised");
  std::string textId = route == Route::Create ? "" : std::to_string(item.TEXT_ID);
  auto answer =
      co_await SdkHandler->Inspection(MethodOf(route), textId, WithoutWideCharacters(AsTyped(item.DATA)))
          .With(token());
  if (route == Route::Create && !answer.textIds.empty()) textId = answer.textIds[0];
  if (textId.empty()) throw PlatformError("the platform has not accepted the text");
  co_return textId;
}
Task<std::string> VuvirUserText::CreateUserTextAsync(std::string text) {
  return ChagneUserText({0, std::move(text), std::to_string(Environment::AppID)}, Route::Create);
}
Task<std::string> VuvirUserText::UpdateUserTextAsync(int64_t textID, std::string text) {
  return ChagneUserText({textID, std::move(text), std::to_string(Environment::AppID)}, Route::Update);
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
  Tell(CreateUserTextAsync(std::move(Text)), std::move(receiver)).Forget();
}
void VuvirUserText::UpdateUserText(int64_t TextID, std::string Text, Receiver receiver, int AppID) {
  Tell(ChagneUserText({TextID, std::move(Text), std::to_string(AppID)}, Route::Update), std::move(receiver))
      .Forget();
}
void VuvirUserText::DeleteUserText(int64_t TextID, int AppID) {
  Tell(ChagneUserText({TextID, "", std::to_string(AppID)}, Route::Remove), {}).Forget();
}
