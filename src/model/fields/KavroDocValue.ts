export interface KavroDocNode {
  type: string;
  attrs?: Record<string, unknown>;
  content?: KavroDocNode[];
  text?: string;
  marks?: { type: string; attrs?: Record<string, unknown> }[];
}

/** A rich-text document as the platform stores it. */
export interface KavroDocValue {
  /** The document tree; an empty object in a new field's default value. */
  data: KavroDocNode | Record<string, never>;
  html: string;
  /** The state of collaborative editing: passed to the editor page and back unchanged. */
  yjsData?: string;
  preview?: string;
}
