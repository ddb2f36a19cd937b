import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { PdfViewProps } from './PdfView.types';

/** Whatever the file contains, its type makes the browser open it in its PDF viewer, and never as a page. */
async function readPdf(uri: string, signal: AbortSignal): Promise<Blob> {
  const response = await fetch(uri, { signal });
  if (!response.ok) throw new Error(`The file was refused with status ${response.status}`);
  return new Blob([await response.arrayBuffer()], { type: 'application/pdf' });
}

/** Browsers have a built-in PDF viewer. */
export function PdfView({ uri, title, onError, style }: PdfViewProps) {
  const [address, setAddress] = useState<string>();
  const fail = useRef(onError);
  useEffect(() => {
    fail.current = onError;
  });

  useEffect(() => {
    const controller = new AbortController();
    const { signal } = controller;
    let shown: string | undefined;
    readPdf(uri, signal).then(
      (file) => {
        if (signal.aborted) return;
        shown = URL.createObjectURL(file);
        setAddress(shown);
      },
      () => {
        if (!signal.aborted) fail.current();
      },
    );
    return () => {
      controller.abort();
      if (shown) URL.revokeObjectURL(shown);
    };
  }, [uri]);

  return (
    <View style={style}>
      {address ? (
        <iframe src={address} title={title} style={{ flex: 1, width: '100%', height: '100%', border: 0 }} />
      ) : null}
    </View>
  );
}
