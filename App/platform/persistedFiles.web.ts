import type { PersistedFiles } from './persistedFiles';

const openCache = () => caches.open('picked');

/** Returns "id" for "blob:https://host/id#/sofa.jpg". */
const getBlobId = (uri: string) => uri.split('#')[0]?.split('/').at(-1) ?? '';

export const persistedFiles: PersistedFiles = {
  async save(uri) {
    const name = getBlobId(uri);
    const cache = await openCache();
    if (!(await cache.match(`/${name}`))) await cache.put(`/${name}`, await fetch(uri));
    return name;
  },
  async find(name) {
    const copy = await (await openCache()).match(`/${name}`);
    return copy && URL.createObjectURL(await copy.blob());
  },
  async deleteAllExcept(names) {
    const cache = await openCache();
    for (const request of await cache.keys()) if (!names.includes(getBlobId(request.url))) await cache.delete(request);
  },
};
