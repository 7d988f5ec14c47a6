import { getDocumentAsync } from 'expo-document-picker';

export type PickedDocument = { uri: string; name: string; type: string; size: number };

/** Resolves to an empty list if the user cancels. */
type PickDocuments = (options: { types: string[]; multiple?: boolean }) => Promise<PickedDocument[]>;

export const pickDocuments: PickDocuments = async ({ types, multiple = false }) => {
  const { assets } = await getDocumentAsync({ type: types, multiple, base64: false });
  return (assets ?? []).map(({ uri, name, mimeType, size }) => ({
    uri,
    name,
    // `mimeType` is missing if Android doesn't know it, and Android can't upload files without a type.
    type: mimeType ?? 'application/octet-stream',
    size: size ?? 0,
  }));
};
