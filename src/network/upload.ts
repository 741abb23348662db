import type { ApiEnvelope } from "./envelope";
import { HttpClient } from "./HttpClient";

/** Where a service takes photos, and by which names it knows them. */
interface UploadPlace {
  address: string;
  field: string;
  fileName: string;
}

/** The services want this name and type whatever the photo's own are. */
export function uploadPhoto<T>(
  { address, field, fileName }: UploadPlace,
  photo: Blob,
): Promise<ApiEnvelope<T>> {
  const form = new FormData();
  form.append(field, new File([photo], fileName, { type: "image/jpg" }));
  return HttpClient.post<T>(address, form);
}
