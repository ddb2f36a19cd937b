export interface KavroDocNode {
  type: string;
  attrs?: Record<string, unknown>;
  content?: KavroDocNode[];
  text?: string;
  marks?: { type: string; attrs?: Record<string, unknown> }[];
}

/** A rich document as the platform stores it. */
export interface KavroDocValue {
  /** The document tree; a field's default value starts as an empty object. */
  data: KavroDocNode | Record<string, never>;
  html: string;
  /** The collaboration state, handed to the editor page and back, never read here. */
  yjsData?: string;
  preview?: string;
}
