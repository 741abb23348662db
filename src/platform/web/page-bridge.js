/**
 * What web pages find when the app shows them, under the names that they know. A page loads this file
 * before its own scripts; in a browser of its own it goes on without the app.
 *
 * `APP_PARAMS` holds the fields of the page's address at once, and all that the app tells when
 * "appready" has been sent.
 */
(() => {
  if (window.parent === window) return;
  try {
    // The app counts its users in the frame's name.
    const owner = /^page-\d+-(\d+)$/.exec(window.name)?.[1];
    if (owner && owner !== (localStorage.getItem("pageOwner") ?? "0")) {
      forgetUser();
      localStorage.setItem("pageOwner", owner);
    }
  } catch {
    // Texts of the app have no storage, and a browser may keep it from all frames.
  }
  const { port1: app, port2: ownEnd } = new MessageChannel();
  /** @param {import("./bridgeMessages").FromPage} message */
  const tell = (message) => app.postMessage(message);
  // Taken before anything in the page could stand under this name.
  const { querySelectorAll } = document;
  const find = (selector, place = document) => querySelectorAll.call(place, selector);
  // Notices come by the port alone. Other pages would tell ours who has signed in; its own frames may tell the rest.
  const keepOut = (event) => {
    const { data, isTrusted, source } = event;
    const isNotice = typeof data === "string" && data.includes("actionName");
    if (isTrusted && source !== window && (isNotice || source?.parent !== window))
      event.stopImmediatePropagation();
  };
  window.addEventListener("message", keepOut, true);
  // The second tap of a double one is not meant for what the first has asked for. The app learns of the last tap too.
  let tap;
  let downAt;
  const now = ({ timeStamp }) => performance.timeOrigin + timeStamp;
  const noteDown = (event) => {
    downAt = now(event);
  };
  const noteTap = (event) => {
    const { clientX: x, clientY: y, detail, isTrusted } = event;
    if (!isTrusted || detail === 0) return;
    if (tap?.asked && downAt - tap.at < 400 && Math.hypot(x - tap.x, y - tap.y) < 44) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else tap = { x, y, at: now(event) };
  };
  window.addEventListener("pointerdown", noteDown, true);
  window.addEventListener("click", noteTap, true);
  const ask = (text, params) => {
    if (tap) tap.asked = true;
    tell({ text: String(text), params: params === undefined ? params : String(params), tap });
  };

  /** @type {any} */
  const shown = window;
  shown.APP_PARAMS = Object.fromEntries(new URLSearchParams(location.search));
  shown.reactNativeAction = ask;
  shown.MyWebview = { uriToRN: (text) => ask(text) };
  // Libraries post themselves other texts by the same function.
  const postToPage = window.postMessage.bind(window);
  window.postMessage = (message, ...rest) => {
    if (typeof message === "string" && message.includes("actionName")) ask(message);
    else postToPage(message, ...rest);
  };
  // Some pages only speak to a function that looks like the browser's own.
  window.postMessage.toString = () => "function postMessage() { [native code] }";
  // Links to the app's own scheme are questions to the app, not pages.
  const catchQuestion = (event, url) => {
    if (event.defaultPrevented || !String(url).startsWith("yunjuchefu://")) return;
    event.preventDefault();
    ask(url);
  };
  // A text's link leads to nothing in its own place, where nothing tells whose page it is.
  const followLink = (event, link) => {
    event.preventDefault();
    const part = /^#(.+)/.exec(link.getAttribute("href"))?.[1];
    if (part) document.getElementById(decodeURIComponent(part))?.scrollIntoView();
    else tell({ link: link.href?.animVal ?? link.href, tap });
  };
  // The copy that an SVG makes of a link leads away too.
  const linkAt = ({ target }) => target.closest?.("a, area") ?? target.closest?.("use");
  const isText = location.protocol === "about:";
  window.addEventListener("click", (event) => {
    const link = linkAt(event);
    catchQuestion(event, link?.href);
    if (isText && link && !event.defaultPrevented) followLink(event, link);
  });
  // Only newer browsers also tell of those that a script opens.
  let next;
  shown.navigation?.addEventListener("navigate", (event) => {
    catchQuestion(event, event.destination.url);
    next = event.destination.url;
  });

  const emptied = new Map();
  const lateFrames = new MutationObserver(() => rest());
  let attention = "page";
  /** @param {MessageEvent<import("./bridgeMessages").ToPage>} event */
  app.onmessage = ({ data, ports: [question] }) => {
    const { params, playsVideos, text, go, clearStorage, attention: turnedTo } = data;
    question?.postMessage("still here");
    if (params) {
      Object.assign(shown.APP_PARAMS, params);
      window.dispatchEvent(new Event("appready"));
    }
    if (playsVideos) whenRead(coverVideos);
    if (go !== undefined) history.go(go);
    if (clearStorage) forgetUser();
    if (turnedTo) follow(turnedTo);
    if (text === undefined) return;
    for (const listener of [window, document]) {
      listener.dispatchEvent(new MessageEvent("message", { data: text }));
    }
  };
  // Says nothing yet: only an app answers on the port that comes along.
  window.parent.postMessage("page-bridge", "*", [ownEnd]);

  const tellPlace = () => {
    const depth = shown.navigation?.currentEntry?.index;
    const [way] = performance.getEntriesByType("navigation");
    const cameBack = way instanceof PerformanceNavigationTiming && way.type === "back_forward";
    tell({ url: location.href, depth, cameBack, canGoBack: depth > 0 || document.referrer !== "" });
  };
  tellPlace();
  shown.navigation?.addEventListener("currententrychange", tellPlace);
  window.addEventListener("pagehide", () => tell({ left: true, next }));

  let told;
  const measure = () => {
    const { documentElement: page, body } = document;
    return Math.ceil(Math.max(page.getBoundingClientRect().height, body?.scrollHeight ?? 0));
  };
  const tellHeight = () => {
    const height = measure();
    // On a busy phone a page may be read before its frame has a size. A page as high as its frame fits.
    if (innerWidth === 0 || height === told || (told !== undefined && height === innerHeight)) return;
    told = height;
    tell({ height });
  };
  whenRead(() => {
    new ResizeObserver(tellHeight).observe(document.documentElement);
    tellHeight();
  });
  window.addEventListener("load", tellHeight);

  // A page that is always higher than its frame would make it grow for ever. Any other one may have
  // changed while the frame did.
  let width = innerWidth;
  let growths = 0;
  window.addEventListener("resize", () => {
    growths = innerWidth === width && measure() !== told ? growths + 1 : 0;
    width = innerWidth;
    if (growths > 2) told = measure();
    else tellHeight();
  });

  function follow(now) {
    attention = now;
    if (attention !== "page") return rest();
    lateFrames.disconnect();
    for (const [blank, frame] of emptied) blank.replaceWith(frame);
    emptied.clear();
  }

  /** Frames of others would take the keys that the user types into the app: they are emptied meanwhile. */
  function rest(place = document) {
    lateFrames.observe(place, { childList: true, subtree: true });
    if (attention === "elsewhere") for (const sound of find("audio, video", place)) sound.pause();
    for (const frame of find("iframe, frame, object, embed", place)) {
      const own = frame.contentDocument;
      // A page that is still to come is blank and empty so far.
      if (own && (own.URL !== "about:blank" || own.body?.hasChildNodes())) {
        frame.contentWindow.addEventListener("pagehide", restAgain);
        rest(own);
      } else if (!emptied.has(frame)) empty(frame);
    }
  }

  /** A frame of ours may lead to others. */
  function restAgain() {
    setTimeout(() => attention !== "page" && rest());
  }

  function empty(frame) {
    const blank = frame.cloneNode();
    for (const name of ["src", "srcdoc", "data", "name"]) blank.removeAttribute(name);
    frame.replaceWith(blank);
    emptied.set(blank, frame);
  }

  /** Empties all that pages of this origin have stored. */
  function forgetUser() {
    localStorage.clear();
    sessionStorage.clear();
    const names = document.cookie.split("; ").map((cookie) => cookie.split("=")[0]);
    const domains = location.hostname
      .split(".")
      .map((_, place, all) => `;domain=${all.slice(place).join(".")}`);
    const paths = location.pathname.split("/").map((_, place, all) => all.slice(0, place).join("/") || "/");
    const places = ["", ...domains].flatMap((domain) => paths.map((path) => `;path=${path}${domain}`));
    for (const place of places) {
      // biome-ignore lint/suspicious/noDocumentCookie: older browsers know no other way
      for (const name of names) document.cookie = `${name}=;max-age=0${place}`;
    }
    window.caches?.keys().then((keys) => Promise.all(keys.map((key) => caches.delete(key))));
    indexedDB.databases?.().then((all) => all.map(({ name }) => indexedDB.deleteDatabase(name)));
  }

  function whenRead(run) {
    if (document.readyState !== "loading") run();
    else document.addEventListener("DOMContentLoaded", run);
  }

  /** The app plays embedded videos itself: a tap on one goes to it. */
  function coverVideos() {
    for (const video of find("iframe")) {
      const { src } = emptied.get(video) ?? video;
      const cover = document.createElement("div");
      cover.style.cssText = "position:absolute;top:0;left:50%;width:300px;height:150px;margin-left:-150px";
      cover.onclick = () => ask(`actionName=video&src=${encodeURIComponent(src)}`);
      Object.assign(video.parentElement.style, { display: "block", position: "relative" });
      video.parentElement.append(cover);
    }
  }
})();
