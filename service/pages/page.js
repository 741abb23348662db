// A button says in `data-ask` what it asks the app for. How that is written depends on the screen that
// shows the page, which is known by the fields it adds to the address.
const speak = () => {
  const { channelId, devId } = window.APP_PARAMS ?? {};
  if (channelId === "rezaz") return speakWords;
  return devId === undefined ? speakJson : speakQuery;
};

const speakJson = (message) => window.postMessage(JSON.stringify(message));

function speakQuery(message) {
  const write = (value) => encodeURIComponent(typeof value === "object" ? JSON.stringify(value) : value);
  const text = Object.entries(message)
    .map(([name, value]) => `${name}=${write(value)}`)
    .join("&");
  window.reactNativeAction(text);
  window.MyWebview.uriToRN(text);
}

function speakWords({ word, params, ...jump }) {
  window.reactNativeAction(word ?? encodeURIComponent(JSON.stringify(jump.jump ?? jump)), params);
}

document.addEventListener("click", ({ target }) => {
  const button = target.closest("[data-ask]");
  if (!button) return;
  const message = JSON.parse(button.dataset.ask, (_name, value) =>
    typeof value === "string" && value.startsWith("/") ? new URL(value, location).href : value,
  );
  if (window.APP_PARAMS) speak()(message);
  else alert("请在davo应用中打开");
});

// What the app answers.
window.addEventListener("message", ({ data }) => {
  if (typeof data !== "string" || !data.startsWith("{")) return;
  const { actionName, ...answer } = JSON.parse(data);
  document.dispatchEvent(new CustomEvent("answer", { detail: { actionName, ...answer } }));
  const said = document.querySelector(".said");
  if (!said) return;
  said.textContent = `${actionName}：${JSON.stringify({ ...answer, token: undefined, sourceUrl: undefined }).slice(0, 160)}`;
});
