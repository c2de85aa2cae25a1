#include "Screens/Hotel/Hud/HotelInteriorListContent.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Window/InteriorDescriptionWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

FIELDS_IN(HotelInteriorListContent, Component, _img_icon, _btn_detail, _btn_put, _txt_name, _txt_amount)

void HotelInteriorListContent::Show(const MstHotelInterior& source, int amount, int totalAmount,
                                    Action<MstHotelInterior> onPut) {
  const int id = source.interior_id;
  _txt_amount->text = Format("{0}<size=20><color=#6e647dbf>/{1}", amount, totalAmount);
  _btn_put->interactable = amount > 0;
  _btn_put->OnlyOnClick(this, [onPut, source] { onPut(source); });
  if (std::exchange(_interiorId, id) == id) return;

  object()->name = Format("Interior{0}", id);
  _txt_name->text = source.name;
  ImageAttach::Show(_img_icon, ImageAttach::Hide::COLOR, [id](Token latest) {
    return Common::Inst()->AssetLoader->Interior.LoadIcon(id, latest);
  }).Forget();
  _btn_detail->OnlyOnClick(this, [id] { ShowWindow<InteriorDescriptionWindow>(id); });
}
