import { keep, readKept } from "@app/services/keptValues";
import { isRecord } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import type { InvoiceInfo } from "./InvoiceInfo";

/** `SessionStore` forgets these keys when the user changes. */
function stored<T extends object>(key: string) {
  return {
    save(data: T): void {
      keep(key, data);
    },
    async load(): Promise<Partial<T> | undefined> {
      const data = await readKept<Partial<T>>(key);
      return isRecord(data) ? data : undefined;
    },
  };
}

/** The invoice that was set last. */
export const storedInvoice = stored<InvoiceInfo>("ADDRESSDATAMMESSAGE");
/** The contact of the last virtual-goods order. */
export const storedContact = stored<Partial<Omit<DeliveryAddress, "id" | "default">>>("DEFAULTADDRESS");
