import type { KeptFiles } from './keptFiles';

const files = () => caches.open('picked');

/** The id in "blob:https://host/id#/sofa.jpg". */
const nameOf = (address: string) => address.split('#')[0]?.split('/').at(-1) ?? '';

export const keptFiles: KeptFiles = {
  async keep(address) {
    const name = nameOf(address);
    const kept = await files();
    if (!(await kept.match(`/${name}`))) await kept.put(`/${name}`, await fetch(address));
    return name;
  },
  async find(name) {
    const copy = await (await files()).match(`/${name}`);
    return copy && URL.createObjectURL(await copy.blob());
  },
  async keepOnly(names) {
    const kept = await files();
    for (const request of await kept.keys()) if (!names.includes(nameOf(request.url))) await kept.delete(request);
  },
};
