// In a frame, another site could steer its visitor's taps. What throws while it loads keeps the rest from running.
if (window !== window.top) throw new Error("This app runs in no frame");
