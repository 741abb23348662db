import { isRecord, LogErr, STORAGE } from "@globals";
import type { DeliveryAddress } from "@network/UserAddressService";
import type { InvoiceInfo } from "./InvoiceInfo";

/** `SessionStore` forgets these keys when the user changes. */
function stored<T extends object>(key: string) {
  return {
    save(data: T): void {
      STORAGE.save({ key, data }).catch((error) => LogErr(`${key} was not saved`, error));
    },
    async load(): Promise<Partial<T> | undefined> {
      const data = await STORAGE.load<Partial<T>>({ key }).catch(() => undefined);
      return isRecord(data) ? data : undefined;
    },
  };
}

/** The invoice that was set last. */
export const storedInvoice = stored<InvoiceInfo>("ADDRESSDATAMMESSAGE");
/** The contact of the last virtual-goods order. */
export const storedContact = stored<Partial<Omit<DeliveryAddress, "id" | "default">>>("DEFAULTADDRESS");
