import { parseSync, transformWithOxc } from "vite";

const IMPORT = /^import (?:\{ (.*) \} from )?"\.\/(index|commonCode)-.*";$/gm;
const EXPORT = /^export \{ .* \};$/m;
const IMPORTED = /([\w$]+)(?: as ([\w$]+))?/g;
const IMPORT_LATER = /\bimport\("\.\/(.*?)"\)/g;

/** The two scripts that hundreds use have names that stay. */
export const nameOf = (file) => /^assets\/(index|commonCode)-.*\.js$/.exec(file)?.[1] ?? file;
const isShared = ({ fileName }) => nameOf(fileName) !== fileName;

/**
 * A script that names a file is renamed with it. So that a release is as small as its change, the shared ones are
 * named by no script, and name none: `platform/appCode.ts` reads the files' names on the page.
 */
export const sharedScripts = () => ({
  name: "shared-scripts",
  async renderChunk(code, chunk) {
    const define = {};
    const own = code
      .replace(IMPORT, (_, imported = "", from) => {
        for (const [, theirs, ours = theirs] of imported.matchAll(IMPORTED))
          define[ours] = `${from}Script.${theirs}`;
        return `const ${from}Script = globalThis.scripts.${from};`;
      })
      // An export names a variable, so what is only passed on stays as it was when the script ran.
      .replace(EXPORT, (line) => {
        let variables = "";
        const names = line.replace(IMPORTED, (name, ours, theirs = ours) => {
          if (!Object.hasOwn(define, ours)) return name;
          variables += `var passed$${ours} = ${ours};\n`;
          return `passed$${ours} as ${theirs}`;
        });
        return variables + names;
      })
      .replace(IMPORT_LATER, (line, name) => {
        const file = `assets/${name}`;
        if (isShared({ fileName: file })) return `globalThis.scripts.load("${nameOf(file)}")`;
        if (!isShared(chunk)) return line;
        return `globalThis.scripts.load("${chunk.name}${chunk.dynamicImports.indexOf(file)}")`;
      });
    // What is imported may change later, so it is read anew at each use.
    return (await transformWithOxc(own, "script.js", { define, target: "esnext" })).code;
  },
  /** Only who opens its scene would notice a script that can't run. */
  generateBundle: {
    order: "post",
    handler(_, bundle) {
      const shared = Object.values(bundle).filter(isShared);
      for (const { fileName, name, code } of Object.values(bundle)) {
        if (!code) continue;
        const [fault] = parseSync(fileName, code, { showSemanticErrors: true }).errors;
        const named = shared.find((one) => code.includes(one.fileName.replace("assets/", "")));
        if (fault || named)
          this.error(`${fileName} (${name}): ${fault?.message ?? `names ${named.fileName}`}`);
      }
    },
  },
  transformIndexHtml: {
    order: "post",
    handler(page, { bundle }) {
      const shared = Object.values(bundle).filter(isShared);
      const files = {};
      for (const { name, fileName, viteMetadata } of shared) {
        files[name] = [fileName, ...viteMetadata.importedCss];
        // Else it would be named wherever a script is loaded that uses this one.
        viteMetadata.importedCss.clear();
      }
      for (const { name, dynamicImports } of shared)
        for (const [place, file] of dynamicImports.entries())
          files[name + place] = [...neededFor(file, bundle)];
      const table = `<script type="application/json" id="files">${JSON.stringify(files)}</script>`;
      return page.replace("</body>", `${table}\n  </body>`);
    },
  },
});

/** What the import of a file needs, itself first. */
function neededFor(file, bundle, found = new Set()) {
  if (found.has(nameOf(file))) return found;
  found.add(nameOf(file));
  const { imports, viteMetadata } = bundle[file];
  for (const one of imports) neededFor(one, bundle, found);
  for (const style of viteMetadata.importedCss) found.add(style);
  return found;
}
