#include "Screens/Preregister/PreregisterLoadingView.h"

using namespace Engine;

COMPONENT(PreregisterLoadingView)
FIELDS_IN(PreregisterLoadingView, Component, _firstLoadingViewCanvas, _firstLoadingTitle, _firstLoadingDesc)

namespace {
constexpr float FADE_SECONDS = .1f;
constexpr struct {
  const char *title, *text;
} TIPS[] = {
    {"HALCYON ROSTER", "アイドルたちと、光り輝く夢の舞台へ"},
    {"HALCYON ROSTER", "オリジナルの楽曲を多数制作！\nお気に入りの歌がきっと見つかります"},
    {"HALCYON ROSTER", "物語を通じてアイドルの新たな一面に触れ\n彼女たちとの絆を深めていきましょう"},
    {"HALCYON ROSTER", "魅力や個性の表現方法を知らない少女と\n心通わせ輝く星へと育てる。それが仕事です"},
    {"オートレッスン①", "アイドルたちはプロデューサー不在の間も\nがんばってマネーやEXPを稼いできてくれます"},
    {"オートレッスン②", "事前登録ガチャをたくさん回すと事前登録LvUP！\nオートレッスンの報酬も増加します！"},
    {"事前登録キャンペーン①",
     "事前登録ガチャで獲得アイドルが重複すると\nLvアップした状態で本編に連れていけます！"},
    {"事前登録キャンペーン②", "キャンペーン中、毎日ガチャをまわして\nVuvirポイント抽選券を獲得しましょう！"},
    {"事前登録キャンペーン③",
     "事前登録でアイドルやマネーを獲得して\nリリース後、ゲームを有利に進めましょう！"},
    {"ソレムプロダクション", "ソレムプロはあなた自身が設立した事務所\nあなたはプロデューサー兼、社長です"},
    {"ソレムプロダクション",
     "「ソレム」は太陽を意味する古い言葉から\nだれかの朝を照らせるようにと名付けられました"},
    {"ソレムプロダクション",
     "ソレムプロは、個性を活かしたプロデュースを\nモットーにした新進気鋭の事務所です"},
    {"ソレムプロダクション", "大手事務所を退職したあなたは\nあなたを慕う後輩と夢の事務所を設立しました"},
    {"公式Xアカウント",
     "公式Xをフォローし、お得なシリアルコードや\nイベント情報をいち早くキャッチしましょう"},
    {"公式Xアカウント",
     "公式Xでアイドルや登場楽曲を続々紹介予定！\nフォローして最新情報をチェックしてくださいね"},
};
}  // namespace

Task<> PreregisterLoadingView::Show(Token cancel) {
  auto& tip = TIPS[Random::Shared().Range(0, int(std::size(TIPS)))];
  _firstLoadingTitle->text = tip.title;
  _firstLoadingDesc->text = tip.text;
  object()->SetActive(true);
  return FadeTo(1, cancel);
}
Task<> PreregisterLoadingView::Hide(Token cancel) {
  co_await FadeTo(0, cancel);
  object()->SetActive(false);
}
Task<> PreregisterLoadingView::FadeTo(float alpha, Token cancel) {
  auto group = _firstLoadingViewCanvas;
  return Animate(this, group->alpha, alpha, FADE_SECONDS, [group](float now) { group->alpha = now; })
      .With(cancel);
}
