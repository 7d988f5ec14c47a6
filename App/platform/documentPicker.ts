import { getDocumentAsync } from 'expo-document-picker';

export type PickedDocument = { uri: string; name: string; type: string; size: number };

/** An empty list means that the user chose nothing. */
type PickDocuments = (options: { types: string[]; multiple?: boolean }) => Promise<PickedDocument[]>;

export const pickDocuments: PickDocuments = async ({ types, multiple = false }) => {
  const { assets } = await getDocumentAsync({ type: types, multiple, base64: false });
  return (assets ?? []).map(({ uri, name, mimeType, size }) => ({
    uri,
    name,
    // Null if Android doesn't know it. Without a type, Android would not upload the file.
    type: mimeType ?? 'application/octet-stream',
    size: size ?? 0,
  }));
};
