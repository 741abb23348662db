/** A name that fits its line: Latin letters count one, all others two. */
export function limitNickNameNum(name: string, limit = 18): string {
  const characters = [...name];
  let weight = 0;
  const end = characters.findIndex((character) => {
    weight += character.charCodeAt(0) <= 128 ? 1 : 2;
    return weight >= limit;
  });
  return end < 0 ? name : `${characters.slice(0, end).join("")}...`;
}
