import { nativeModule } from "../native/registry";
import type { SecureStorage } from "../native/shell";
import { inTime, PATIENCE_MS } from "../patience";
import { openStore } from "./deviceStore";
import { keepsData } from "./siteTexts";

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  bytes: ArrayBuffer;
}

const sealed = openStore("secrets");
const session = new Map<string, string>();
let ownKey: Promise<CryptoKey> | undefined;

/**
 * Keeps secrets: in the shell's key chain where there is one, else encrypted under a key that no
 * script can read out. A page without encryption (plain http) keeps them until it closes.
 */
export const secureStore = {
  async get(key: string): Promise<string | undefined> {
    const chain = nativeModule("SecureStorage");
    if (chain) return answered(chain.get(key));
    if (!canSeal()) return session.get(key);
    const record = await sealed.get<Sealed>(key);
    if (!record) return undefined;
    const cipher = { name: "AES-GCM", iv: record.iv };
    return new TextDecoder().decode(await crypto.subtle.decrypt(cipher, await sealingKey(), record.bytes));
  },

  async set(key: string, text: string): Promise<void> {
    const chain = nativeModule("SecureStorage");
    if (chain) return answered(chain.set(key, text));
    if (!canSeal()) return void session.set(key, text);
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const cipher = { name: "AES-GCM", iv };
    const bytes = await crypto.subtle.encrypt(cipher, await sealingKey(), new TextEncoder().encode(text));
    await sealed.set(key, { iv, bytes } satisfies Sealed);
  },

  async remove(key: string): Promise<void> {
    const chain = nativeModule("SecureStorage");
    if (chain) return removeFrom(chain, key);
    if (canSeal()) return sealed.remove(key);
    session.delete(key);
  },
};

const BRIEFLY_MS = 300;
let patience = PATIENCE_MS;

/** Secrets are asked for one after the other, so a key chain that has kept silent is waited for only briefly. */
function answered<T>(work: Promise<T>): Promise<T> {
  let isSilent = true;
  const hear = () => {
    isSilent = false;
  };
  work.then(hear, hear);
  return inTime(work, patience).finally(() => {
    patience = isSilent ? BRIEFLY_MS : PATIENCE_MS;
  });
}

/** What can't be removed is overwritten. */
async function removeFrom(chain: SecureStorage, key: string): Promise<void> {
  try {
    if (chain.remove) return await answered(chain.remove(key));
  } catch {}
  return answered(chain.set(key, ""));
}

const canSeal = () => keepsData && crypto.subtle !== undefined;

function sealingKey(): Promise<CryptoKey> {
  ownKey ??= loadSealingKey().catch((error) => {
    ownKey = undefined;
    throw error;
  });
  return ownKey;
}

async function loadSealingKey(): Promise<CryptoKey> {
  const place = openStore("secret-key");
  const held = await place.get<CryptoKey>("key");
  if (held) return held;
  const made = await crypto.subtle.generateKey({ name: "AES-GCM", length: 256 }, false, [
    "encrypt",
    "decrypt",
  ]);
  await place.set("key", made);
  return made;
}
