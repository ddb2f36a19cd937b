/** The script of the editor's page, which `scripts/lib/editor.mjs` builds from `text-editor/`. */
declare const editorScript: string;
export default editorScript;
