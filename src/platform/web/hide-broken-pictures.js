// Hides an img that fails to load; error events don't bubble, hence the capture.
addEventListener(
  "error",
  ({ target }) => {
    if (target.localName === "img") target.hidden = true;
  },
  true,
);
