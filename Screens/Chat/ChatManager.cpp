#include "Screens/Chat/ChatManager.h"

#include "Screens/Chat/ChatAPI.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstProfile.h"
#include "Scripts/Vuvir/VuvirUserText.h"

using namespace Engine;

void ChatManager::OnCreate() {
  SceneSingleton::OnCreate();
  _api = object()->Add<ChatAPI>();
}
void ChatManager::Init(Ptr<VuvirNativeSdkHandler> platform) {
  _isInitialized = true;
  ResetUpdatableTimer();
  _untilTitle.Renew(token());
  _stamps = {};
  _statusIcons = {};
  auto userText = object()->GetOrAdd<VuvirUserText>();
  userText->SdkHandler = platform;
  _api->Init(userText);
  PostUpdateEvent().Clear();
  PostUpdateEvent().Add(this, &ChatManager::ResetUpdatableTimer);
}
Event<>& ChatManager::PostUpdateEvent() const { return _api->Updated; }

float ChatManager::UPDATE_TIME() { return MasterData::Inst().CHAT_UPDATE_TIME; }
void ChatManager::OnUpdate() {
  if (_isInitialized && _timer <= UPDATE_TIME()) _timer += World::current->delta;
}

Task<> ChatManager::LoadStampIconsIfNeeded(Token cancel) {
  Addresses addresses;
  for (auto& stamp : MasterData::Inst().MASTER_CHAT_STAMP)
    addresses.Set(stamp.stamp_id, Format(ConstChat::StampBigAddressFormat, stamp.stamp_id));
  return FillOnce(&_stamps, std::move(addresses), cancel);
}
Task<> ChatManager::LoadGroupStatusIconIfNeeded(Token cancel) {
  Addresses addresses;
  for (int status = 0; auto* address : ConstChat::GroupMarkAddresses) addresses.Set(status++, address);
  return FillOnce(&_statusIcons, std::move(addresses), cancel);
}
Task<> ChatManager::FillOnce(Cache* cache, Addresses addresses, Token cancel) {
  if (!cache->filled || (cache->filled->done() && cache->pictures.empty()))
    Fill(cache, std::move(addresses)).Forget();
  co_await cache->filled->With(cancel);
}
Task<> ChatManager::Fill(Cache* cache, Addresses addresses) {
  const Token untilTitle = _untilTitle.token();
  Finally tell([filled = cache->filled.emplace(this)] { filled.Set(); });
  for (auto& [key, address] : addresses)
    if (auto picture = co_await TryLoadSprite(address, untilTitle)) cache->pictures.Set(key, picture);
}
