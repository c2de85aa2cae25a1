/*
 * Shows a page's picture and its term, hiding the text block when the term is empty.
 */
#include "Screens/Home/Topic/TopicView.h"

using namespace Engine;

COMPONENT(TopicView)
FIELDS_IN(TopicView, Component, _topicImage, _txtRoot, _termText)

void TopicView::Init(Picture picture, std::string term) {
  _topicImage->sprite = std::move(picture);
  _topicImage->color = {};
  _txtRoot->SetActive(!term.empty());
  _termText->text = std::move(term);
}
