/*
 * Turns what is posted into a body, its headers and a text for the log; `FormData` is recognised
 * first, whatever the flag says, then the form flag counts, and JSON is the rest.
 */
import { encodeQuery } from "./encoding";

interface RequestBody {
  headers: Record<string, string>;
  body?: string | FormData;
  /** For the log. */
  text?: string;
}

export const JSON_HEADERS = { Accept: "application/json", "Content-Type": "application/json" };
export const FORM_HEADERS = { "Content-Type": "application/x-www-form-urlencoded" };
/** The transport adds the type, as it alone knows the boundary between the parts. */
const MULTIPART_HEADERS = { Accept: "*/*" };

export function requestBody(content: unknown, isFormData = false): RequestBody {
  if (content instanceof FormData) {
    const text = JSON.stringify(Object.fromEntries(content));
    return { headers: MULTIPART_HEADERS, body: content, text };
  }
  if (isFormData) {
    const body = encodeQuery(content);
    // Quoted once more, so that the log gets JSON: `a=1` becomes `"a=1"`.
    return { headers: FORM_HEADERS, body, text: JSON.stringify(body) };
  }
  // Only these two mean no body; 0, false and "" are posted.
  if (content === undefined || content === null) return { headers: JSON_HEADERS };
  const body = JSON.stringify(content);
  return { headers: JSON_HEADERS, body, text: body };
}
