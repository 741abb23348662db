// What the pages' scripts have in common.
export const fields = Object.fromEntries(new URLSearchParams(location.search));

export const wan = (yuan) => (yuan / 10_000).toFixed(2);

/** The service's answer; one without data where there is none. */
export const askService = (path, query = {}, token = "") =>
  fetch(`${path}?${new URLSearchParams(query)}`, { headers: { token } })
    .then((response) => response.json())
    .catch(() => ({ msg: "加载失败，请稍后重试" }));

export function element(tag, properties, ...children) {
  const made = Object.assign(document.createElement(tag), properties);
  made.append(...children.filter(Boolean));
  return made;
}

/** A button that asks the app for something. */
export function button(text, message, className = "main") {
  const made = element("button", { className }, text);
  made.dataset.ask = JSON.stringify(message);
  return made;
}
