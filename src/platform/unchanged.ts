/**
 * Remembers something as it is, and tells later whether it still is so. It answers whether an answer is still wanted:
 * `const isSameUser = unchanged(SessionStore.session)`.
 */
export function unchanged(read: () => unknown): () => boolean {
  const then = read();
  return () => read() === then;
}
