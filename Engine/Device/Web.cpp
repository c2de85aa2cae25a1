/*
 * Runs web requests on one background thread with libcurl's multi interface, while the main thread
 * asks for progress and answers. A WebCall shares a WebTransfer with that thread: the constructor
 * queues it, the thread calls Prepare, takes in headers and body, and calls End, which sets
 * `finished`. Until then the main thread keeps to the atomics, and done() guards the rest.
 * Scripted answers are filled in by the constructor without the thread, and `due` can hold back
 * either kind. Cancel, or letting go of the last handle, queues a cancellation.
 */
#include "Engine/Device/Web.h"

#include <curl/curl.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cstring>
#include <deque>
#include <mutex>
#include <thread>

#include "Engine/Data/Percent.h"
#include "Engine/Data/Text.h"
namespace Engine {
struct WebTransfer {
  WebRequest request;

  // Written by the transfer thread until `finished`, read by the main thread after it.
  std::string error, body, postData;
  std::vector<std::pair<std::string, std::string>> headers;
  bool timedOut = false, failed = false;
  CURL* easy = nullptr;
  curl_slist* headerList = nullptr;
  curl_mime* form = nullptr;
  FILE* out = nullptr;

  std::atomic<int> status = 0;
  std::atomic<int64_t> received = 0, total = 0;
  std::atomic<bool> finished = false;

  bool cancelled = false;  // main thread only
  double due = 0;          // a scripted answer arrives then

  // The first reason stays: when Receive cannot write, the message names the file, and the write
  // error that libcurl then reports does not replace it.
  void Fail(std::string why) {
    failed = true;
    if (error.empty()) error = std::move(why);
  }
  void Prepare();
  void End(CURLcode result);
  size_t Receive(const char* data, size_t size);
  void Header(std::string_view line);
};

namespace {
// Runs every transfer. Starts and cancellations are handled in the order in which they were asked for, so
// that a new download may use the file of one that was just cancelled.
class WebThread {
 public:
  static WebThread& Get() {
    // Handles in other static objects may still let go of requests after the end.
    static WebThread* web = [] {
      static WebThread* made = new WebThread;
      // Only the thread ends at exit. The object stays, and Ask returns at once because `_closing`
      // is set.
      std::atexit([] { made->Close(); });
      return made;
    }();
    return *web;
  }
  void Ask(std::shared_ptr<WebTransfer> t, bool start) {
    if (_closing) return;
    {
      std::lock_guard hold(_mutex);
      _asked.emplace_back(std::move(t), start);
    }
    // Cuts short the poll in Run, which could otherwise sleep for up to a second.
    curl_multi_wakeup(_multi);
  }

 private:
  WebThread() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    _multi = curl_multi_init();
    curl_multi_setopt(_multi, CURLMOPT_MAX_HOST_CONNECTIONS, 16L);
    _thread = std::thread([this] { Run(); });
  }
  void Close() {
    _closing = true;
    curl_multi_wakeup(_multi);
    _thread.join();
  }
  void Run() {
    while (!_closing) {
      for (;;) {
        // The lock is held just to take one entry, so Ask does not have to wait for a Begin or
        // End.
        std::pair<std::shared_ptr<WebTransfer>, bool> next;
        {
          std::lock_guard hold(_mutex);
          if (_asked.empty()) break;
          next = std::move(_asked.front());
          _asked.pop_front();
        }
        if (next.second)
          Begin(next.first);
        else
          End(next.first.get(), CURLE_ABORTED_BY_CALLBACK);
      }
      int running = 0;
      curl_multi_perform(_multi, &running);
      for (int left; CURLMsg* m = curl_multi_info_read(_multi, &left);)
        if (m->msg == CURLMSG_DONE) {
          WebTransfer* t = nullptr;
          curl_easy_getinfo(m->easy_handle, CURLINFO_PRIVATE, &t);
          // The result is passed by value, since the message is gone once End takes the handle out
          // of the multi.
          End(t, m->data.result);
        }
      curl_multi_poll(_multi, nullptr, 0, 1000, nullptr);
    }
    while (!_running.empty()) End(_running.back().get(), CURLE_ABORTED_BY_CALLBACK);
  }
  void Begin(const std::shared_ptr<WebTransfer>& t) {
    // Listed before Prepare, so that End finds the transfer even when its file cannot be opened.
    _running.push_back(t);
    t->Prepare();
    if (t->failed)
      End(t.get(), CURLE_OK);
    else
      curl_multi_add_handle(_multi, t->easy);
  }
  void End(WebTransfer* t, CURLcode result) {
    auto it = std::ranges::find(_running, t, &std::shared_ptr<WebTransfer>::get);
    // A cancellation may come after the transfer has ended by itself. Without this check it would
    // be ended again and `running` counted down twice.
    if (it == _running.end()) return;
    // Holds the transfer until this method returns, as the list may have had the last reference.
    auto keep = std::move(*it);
    _running.erase(it);
    // A handle must leave the multi before WebTransfer::End cleans it up.
    if (t->easy) curl_multi_remove_handle(_multi, t->easy);
    t->End(result);
  }

  std::mutex _mutex;
  std::deque<std::pair<std::shared_ptr<WebTransfer>, bool>> _asked;
  std::vector<std::shared_ptr<WebTransfer>> _running;
  std::atomic<bool> _closing = false;
  CURLM* _multi;
  std::thread _thread;
};
}  // namespace

// Sets up the handle on the transfer thread. libcurl keeps plain pointers to this object, the
// header list and `postData`, so they must stay in place until End.
void WebTransfer::Prepare() {
  easy = curl_easy_init();
  auto set = [&](CURLoption option, auto value) { curl_easy_setopt(easy, option, value); };
  set(CURLOPT_PRIVATE, this);
  set(CURLOPT_NOSIGNAL, 1L);
  set(CURLOPT_URL, request.url.c_str());
  set(CURLOPT_PROTOCOLS_STR, "http,https,file");
  set(CURLOPT_FOLLOWLOCATION, 1L);
  set(CURLOPT_MAXREDIRS, long(request.redirects));
  set(CURLOPT_TIMEOUT_MS, long(request.timeout * 1000));
  set(CURLOPT_CONNECTTIMEOUT_MS, long(request.connectTimeout * 1000));
  set(CURLOPT_LOW_SPEED_LIMIT, 1L);
  set(CURLOPT_LOW_SPEED_TIME, long(request.patience));
  set(CURLOPT_BUFFERSIZE, 256L * 1024);
  if (request.file.empty()) set(CURLOPT_ACCEPT_ENCODING, "");
  set(CURLOPT_WRITEDATA, this);
  set(
      CURLOPT_WRITEFUNCTION, +[](char* data, size_t, size_t size, void* self) {
        // libcurl gives 1 as the second argument, so the third is the number of bytes.
        return static_cast<WebTransfer*>(self)->Receive(data, size);
      });
  set(CURLOPT_HEADERDATA, this);
  set(
      CURLOPT_HEADERFUNCTION, +[](char* data, size_t, size_t size, void* self) {
        static_cast<WebTransfer*>(self)->Header({data, size});
        return size;
      });
  for (auto& [name, value] : request.headers)
    headerList = curl_slist_append(headerList, (name + ": " + value).c_str());
  if (headerList) set(CURLOPT_HTTPHEADER, headerList);
  if (!request.parts.empty() || request.body || !request.form.empty()) {
    // When a kept connection dies without an answer, the library sends again by itself: what was bought would
    // be bought twice. On a connection of its own a post is sent once.
    set(CURLOPT_FRESH_CONNECT, 1L);
    set(CURLOPT_FORBID_REUSE, 1L);
  }
  // With parts the form fields travel as parts too, ahead of the files; otherwise body and fields
  // are joined into one text.
  if (!request.parts.empty()) {
    form = curl_mime_init(easy);
    auto add = [&](const std::string& name, const std::string& data) {
      auto* part = curl_mime_addpart(form);
      curl_mime_name(part, name.c_str());
      curl_mime_data(part, data.data(), data.size());
      return part;
    };
    for (auto& [name, value] : request.form) add(name, value);
    for (auto& p : request.parts) {
      auto* part = add(p.name, p.data);
      curl_mime_filename(part, p.fileName.c_str());
      curl_mime_type(part, p.type.c_str());
    }
    set(CURLOPT_MIMEPOST, form);
  } else if (request.body || !request.form.empty()) {
    if (request.body) postData = std::move(*request.body);
    // Fields a=1 and b=2 give a=1&b=2; the first gets an "&" only when a body precedes it.
    for (auto& [name, value] : request.form)
      postData += (postData.empty() ? "" : "&") + PercentEncoded(name) + "=" + PercentEncoded(value);
    set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(postData.size()));
    set(CURLOPT_POSTFIELDS, postData.c_str());
  }
  if (!request.file.empty() && !(out = std::fopen(request.file.c_str(), "wbe")))
    Fail("cannot write " + request.file + ": " + std::strerror(errno));
}
void WebTransfer::Header(std::string_view line) {
  if (line.starts_with("HTTP/")) {  // a redirect or an interim answer came before: only the last one counts
    headers.clear();
    long code = 0;
    curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &code);
    // Set now, not at the end, because Receive decides by it whether bytes go into the file.
    status = int(code);
  } else if (auto colon = line.find(':'); colon != line.npos)
    headers.emplace_back(Trim(line.substr(0, colon)), Trim(line.substr(colon + 1)));
}
size_t WebTransfer::Receive(const char* data, size_t size) {
  if (received == 0) {
    curl_off_t length = 0;
    curl_easy_getinfo(easy, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
    // libcurl gives -1 for an unknown length; it becomes 0, and progress() then stays 0 until the
    // end.
    total = std::max<int64_t>(0, length);
  }
  if (out && status < 400) {  // the page of an HTTP error is no content for the file
    if (std::fwrite(data, 1, size, out) != size) {
      Fail("cannot write " + request.file + ": " + std::strerror(errno));
      // Any number other than `size` makes libcurl stop the transfer with a write error.
      return 0;
    }
  } else
    body.append(data, size);
  received += int64_t(size);
  return size;
}
void WebTransfer::End(CURLcode result) {
  if (easy && status == 0) {
    long code = 0;
    curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &code);
    status = int(code);
  }
  // fclose writes what is still buffered, so a full disk may show only here. It has to come before
  // the decision to delete the file.
  if (out && std::fclose(out) && !failed) Fail("cannot write " + request.file + ": " + std::strerror(errno));
  if (result != CURLE_OK) {
    timedOut = result == CURLE_OPERATION_TIMEDOUT;
    Fail(curl_easy_strerror(result));
  }
  // `out` is closed by now and just tells that the file was opened. What is left of a failed
  // transfer must not pass for the content.
  if (out && (failed || status >= 400)) unlink(request.file.c_str());
  if (easy) curl_easy_cleanup(easy);
  curl_slist_free_all(headerList);
  curl_mime_free(form);
  easy = nullptr;
  // Comes after the last write to the plain members; whoever sees true sees them complete.
  finished = true;
  --WebCall::running;
}

WebCall::WebCall(WebRequest request) {
  auto t = std::make_shared<WebTransfer>();
  const double slow = delay ? delay(request) : 0;
  if (slow > 0) t->due = World::current->now[int(Clock::UNSCALED)] + slow;
  t->request = std::move(request);
  // With a script in place the thread is not asked: a request without a scripted answer stays open
  // until it is cancelled.
  if (scripted) {
    if (auto answer = scripted(t->request)) {
      t->status = answer->error.empty() ? answer->status : 0;
      t->headers = std::move(answer->headers);
      t->timedOut = answer->timedOut;
      if (!answer->error.empty() || answer->timedOut)
        t->Fail(answer->error.empty() ? "timed out" : answer->error);
      t->received = t->total = int64_t(answer->body.size());
      if (!t->failed && t->status < 400 && !t->request.file.empty()) {
        FILE* out = std::fopen(t->request.file.c_str(), "wbe");
        if (!out || std::fwrite(answer->body.data(), 1, answer->body.size(), out) != answer->body.size())
          t->Fail("cannot write " + t->request.file);
        if (out) std::fclose(out);
      } else
        t->body = std::move(answer->body);
      // The smallest wait keeps `due` from being 0, which means no waiting: at time 0 with no
      // delays it is 0.000001, so the answer arrives once the clock moves on.
      t->due = World::current->now[int(Clock::UNSCALED)] + std::max({answer->after, slow, 1e-6});
      t->finished = true;
    }
    _t = t;
    return;
  }
  // Counted before the thread hears of the transfer, since End may count down at any time after
  // that.
  ++running;
  WebThread::Get().Ask(t, true);
  // A second shared pointer around the first. Its deleter runs when the last WebCall or Awaiter
  // lets go and queues a cancellation if the transfer is still open; the captured `t` keeps the
  // object alive until then.
  _t = std::shared_ptr<WebTransfer>(t.get(), [t](WebTransfer*) {
    if (!t->finished && !t->cancelled) WebThread::Get().Ask(t, false);
  });
}
bool WebCall::done() const {
  return _t->cancelled ||
         (_t->finished && (!_t->due || World::current->now[int(Clock::UNSCALED)] >= _t->due));
}
bool WebCall::failed() const { return done() && (_t->cancelled || _t->failed); }
bool WebCall::timedOut() const { return done() && !_t->cancelled && _t->timedOut; }
const std::string& WebCall::error() const {
  static const std::string none, cancelled = "cancelled";
  return !done() ? none : _t->cancelled ? cancelled : _t->error;
}
// A held-back answer shows no status before it is due, though the transfer may have it already.
// Without `due` the status can be read while the transfer runs.
int WebCall::status() const { return _t->due && !done() ? 0 : int(_t->status); }
const std::string& WebCall::body() const {
  static const std::string none;
  return done() && !_t->cancelled ? _t->body : none;
}
const std::vector<std::pair<std::string, std::string>>& WebCall::headers() const {
  static const std::vector<std::pair<std::string, std::string>> none;
  return done() && !_t->cancelled ? _t->headers : none;
}
// Names match whatever their case, and the first match counts: "content-type" finds
// "Content-Type".
std::string WebCall::header(std::string_view name) const {
  for (auto& [key, value] : headers())
    if (std::ranges::equal(
            key, name, {}, [](unsigned char c) { return std::tolower(c); },
            [](unsigned char c) { return std::tolower(c); }))
      return value;
  return {};
}
int64_t WebCall::received() const { return _t->due && !done() ? 0 : int64_t(_t->received); }
int64_t WebCall::total() const { return _t->due && !done() ? 0 : int64_t(_t->total); }
// Success gives 1 even when the length was unknown. Unpacked bytes can exceed the announced
// length, so 150 of 100 is cut to 1.
float WebCall::progress() const {
  if (done() && !failed()) return 1;
  int64_t all = total();
  return all > 0 ? std::min(1.f, float(double(received()) / double(all))) : 0;
}
void WebCall::Cancel() {
  if (done()) return;
  // Set before the request is queued, so that the deleter does not queue a second cancellation.
  _t->cancelled = true;
  if (!scripted) WebThread::Get().Ask({_t, _t.get()}, false);
}

WebCall::Awaiter::Awaiter(std::shared_ptr<WebTransfer> t, Token k)
    : FrameWait(Phase::UPDATE, std::move(k)), transfer(std::move(t)) {}
// Borrows a WebCall for done(), so that cancellation and `due` count for waiting coroutines too.
bool WebCall::Awaiter::Ready() {
  WebCall call;
  call._t = transfer;
  return call.done();
}
}  // namespace Engine
