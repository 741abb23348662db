/** Tells whoever runs the service; tests that call it in their own process hear nothing. */
export function say(text: string): void {
  if (process.env.YJ_ORIGIN) console.log(text);
}
