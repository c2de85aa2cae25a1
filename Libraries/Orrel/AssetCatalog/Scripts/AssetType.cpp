#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"

#include <chrono>
#include <filesystem>

#include "Engine/Device/Background.h"
#include "Engine/Draw/ComingPicture.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/TemplateParts.h"

using namespace Engine;

namespace {
struct Maker {
  std::string prefix;
  std::string (*make)(std::string);
};
std::vector<Maker>& Makers() {
  static std::vector<Maker> all;
  return all;
}
}  // namespace

MadeContent::MadeContent(const char* prefix, std::string (*make)(std::string)) {
  Makers().push_back({prefix, make});
}
std::string MadeContent::Find(const std::string& address) {
  for (auto& m : Makers())
    if (address.starts_with(m.prefix))
      if (std::string made = m.make(address); !made.empty()) return made;
  return {};
}

std::map<std::string, MadeTemplate::Build>& MadeTemplate::All() {
  static std::map<std::string, Build> all;
  return all;
}

Task<> ShareFrame() {
  using Watch = std::chrono::steady_clock;
  constexpr auto SHARE = std::chrono::milliseconds(2);
  static Watch::time_point begun;
  static int frame = -1;
  if (BackgroundJob::atOnce) co_return;  // tests count frames
  while (World::current->frame == frame && Watch::now() - begun > SHARE) co_await NextFrame();
  if (std::exchange(frame, World::current->frame) != World::current->frame) begun = Watch::now();
}

Task<TextAsset> AssetType<TextAsset>::Read(std::string, std::string file) {
  co_return TextAsset{std::move(file)};
}
Task<TextAsset> AssetType<TextAsset>::Make(std::string address) {
  throw NotLoadedException("there is no " + address);
  co_return {};
}

Task<Picture> AssetType<Picture>::Read(std::string address, std::string file) {
  const ComingPicture coming;
  Picture picture = co_await Background([file = std::move(file)] { return Pictures::FromBytes(file); });
  if (!picture) throw OrrelException("this is no picture: " + address);
  picture.SetAddress(address);
  co_return picture;
}
Task<Picture> AssetType<Picture>::Make(std::string address) { co_return co_await LoadPictureAsync(address); }

Task<ClipRef> AssetType<ClipRef>::Read(std::string address, std::string file) {
  co_return co_await Background([address, file = std::move(file)] { return DecodeSound(file, address); });
}
Task<ClipRef> AssetType<ClipRef>::Make(std::string address) {
  co_return co_await LoadSound(address, hints ? hints(address) : SoundHints{});
}

std::function<Ptr<SceneObject>(const std::string&, const std::string&)> AssetType<Ptr<SceneObject>>::build =
    [](const std::string& address, const std::string&) {
      Ptr<SceneObject> root;
      if (auto made = MadeTemplate::All().find(address); made != MadeTemplate::All().end()) {
        root = SceneObject::Create(std::filesystem::path(address).stem(), World::current->Templates());
        made->second(root);
      } else if (Templates::Exists(address)) {
        // A copy for each load: what its users change is theirs, and gone with them.
        root = Templates::Get(address)->Clone(World::current->Templates());
        root->SetActive(true);
      } else {  // nothing can ask more of it than its place
        Log::Write(LogType::WARNING, "no class for the template " + address);
        root = SceneObject::Create(std::filesystem::path(address).stem(), World::current->Templates());
        root->Add<Element>();
      }
      return root;
    };
Task<Ptr<SceneObject>> AssetType<Ptr<SceneObject>>::Read(std::string address, std::string file) {
  co_await ShareFrame();
  const auto parts = co_await TemplateParts::Load(address);
  co_return build(address, file);
}
Task<Ptr<SceneObject>> AssetType<Ptr<SceneObject>>::Make(std::string address) {
  return Read(std::move(address), {});
}
