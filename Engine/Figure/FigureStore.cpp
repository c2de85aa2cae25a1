#include "Engine/Figure/FigureStore.h"

#include <fstream>
#include <sstream>

#include "Engine/Core/Errors.h"
#include "Engine/Device/Background.h"
#include "Engine/Device/RealFiles.h"

namespace Engine {
std::string Figures::motions;
constinit const Figures::Drawer* Figures::Drawer::first = nullptr;
Figures::Drawer::Drawer(const char* prefix, Draw draw)
    : _prefix(prefix), _draw(draw), _next(std::exchange(first, this)) {}

namespace {
std::map<std::string, std::weak_ptr<const FigureAsset>> held;
std::vector<FigureRef> recent;  // stay a while for those who ask again: drawing one takes a tenth of a second
std::vector<std::shared_ptr<FigureMotions>> tables;  // one for each kind of figure
std::string table;
REGISTER OnReset([] {
  held.clear();
  recent.clear();
  tables.clear();
  table.clear();
});

std::string ReadFile(const std::string& path) {
  std::ifstream in(path, std::ios::binary);
  std::stringstream text;
  text << in.rdbuf();
  return text.str();
}
std::shared_ptr<FigureMotions> MotionsFor(const std::shared_ptr<const FigureModel>& model) {
  for (auto& t : tables)
    if (t->model->SameNumbers(*model)) return t;
  if (table.empty()) table = ReadFile(Figures::motions);
  auto shape = std::make_shared<FigureModel>(*model);
  shape->picture = {};  // the table stays when the figure has gone
  return tables.emplace_back(std::make_shared<FigureMotions>(table, shape));
}
}  // namespace

std::shared_ptr<FigureModel> Figures::Draw(const std::string& address) {
  const std::string name = address.substr(0, address.find('@'));
  if (const std::string file = FindRealFile(Pictures::folders, name, {".fig"}); !file.empty()) try {
      const Picture picture = Pictures::FromFile(FindRealFile(Pictures::folders, name, {".png"}));
      auto model = std::make_shared<FigureModel>(ReadFile(file), picture);
      if (!picture || model->parts.empty())
        throw std::runtime_error("a figure needs parts, and a PNG of the same name beside it");
      return model;
    } catch (const std::exception& error) {  // the drawn one stands in
      TellDamage(file + ": " + error.what());
    }
  for (auto* d = Drawer::first; d; d = d->_next)
    if (address.starts_with(d->_prefix))
      if (auto model = d->_draw(address)) return model;
  return {};
}
static FigureRef Known(const std::string& address) {
  constexpr size_t RECENT = 2;
  auto known = held[address].lock();
  if (!known) return {};
  std::erase(recent, known);
  if (recent.size() == RECENT) recent.erase(recent.begin());
  recent.push_back(known);
  return known;
}
static FigureRef Keep(const std::string& address, const std::shared_ptr<FigureModel>& model) {
  if (auto known = Known(address)) return known;
  if (!model) return {};
  if (const std::string name = address.substr(0, address.find('@'));
      Log::written && FindRealFile(Pictures::folders, name, {".fig"}).empty())
    TellStandIn(name, "a figure: .fig and .png");
  auto asset = std::make_shared<FigureAsset>(FigureAsset{model, MotionsFor(model)});
  held[address] = asset;
  return Known(address);
}
FigureRef Figures::Load(const std::string& address) {
  if (auto known = Known(address)) return known;
  return Keep(address, Draw(address));
}
Task<FigureRef> Figures::LoadAsync(std::string address) {
  if (auto known = Known(address)) co_return known;
  auto model = co_await Background([address] { return Draw(address); });
  co_return Keep(address, model);
}
}  // namespace Engine
