interface TextRun {
  text: string;
  stressed: boolean;
}

const STRESS = "em, b, strong, mark, font[color], [style*=color]";

/** The words of a piece of HTML, and which of them it stresses. Nothing in it is loaded or run. */
export function textRuns(html: string): TextRun[] {
  const template = document.createElement("template");
  template.innerHTML = html;
  return runsOf(template.content, false);
}

const runsOf = (parent: Node, stressed: boolean): TextRun[] =>
  [...parent.childNodes].flatMap((node) => {
    if (node.nodeType === Node.TEXT_NODE) return { text: node.textContent ?? "", stressed };
    if (!(node instanceof Element) || node.matches("script, style")) return [];
    return runsOf(node, stressed || node.matches(STRESS));
  });
