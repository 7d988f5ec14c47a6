import { householdIcons } from './householdIcons';
import { vehicleIcons } from './vehicleIcons';

/** SVG icons of 32 × 32 that the icon package lacks. Red parts can be recoloured. */

const screen =
  '<defs><linearGradient id="skin" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ff6d78"/><stop offset="1" stop-color="#a01f3d"/></linearGradient><linearGradient id="lit" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#7ee8d8"/><stop offset=".5" stop-color="#4c8df0"/><stop offset="1" stop-color="#8a4fe0"/></linearGradient></defs>';

const phone = `${screen}
<g transform="rotate(8 21 16)"><rect x="14.500" y="4" width="12" height="24.500" rx="2.600" fill="url(#skin)"/><rect x="15.700" y="5.300" width="5" height="5" rx="1.500" fill="#ffffff" fill-opacity=".25"/><circle cx="17.200" cy="6.800" r="1" fill="#2b2438"/><circle cx="19.300" cy="8.900" r="1" fill="#2b2438"/><circle cx="19.300" cy="6.600" r=".45" fill="#fff3b0"/></g>
<g transform="rotate(-7 11 17)"><rect x="4.500" y="4.500" width="12.600" height="25" rx="2.700" fill="#2b2438"/><rect x="5.200" y="5.200" width="11.200" height="23.600" rx="2.100" fill="url(#lit)"/><rect x="9" y="6" width="3.600" height="1" rx=".5" fill="#2b2438"/>
<g fill="#ffffff" fill-opacity=".82"><rect x="6.700" y="9.500" width="2.400" height="2.400" rx=".7"/><rect x="9.700" y="9.500" width="2.400" height="2.400" rx=".7"/><rect x="12.700" y="9.500" width="2.400" height="2.400" rx=".7"/><rect x="6.700" y="12.600" width="2.400" height="2.400" rx=".7"/><rect x="9.700" y="12.600" width="2.400" height="2.400" rx=".7"/></g>
<rect x="7" y="24.800" width="7.600" height="2.600" rx="1.300" fill="#ffffff" fill-opacity=".35"/></g>`;

const tablet = `${screen}
<rect x="2.500" y="6.500" width="27" height="19.500" rx="2.200" fill="#2b2438"/><rect x="3.500" y="7.500" width="25" height="17.500" rx="1.400" fill="url(#lit)"/>
<path fill="#ffffff" fill-opacity=".25" d="M3.500 20c5-5 9-3 12.500-.5S24 22 28.500 17v6.600c0 .8-.6 1.400-1.400 1.400H4.900c-.8 0-1.400-.6-1.400-1.400z"/>
<g fill="#ffffff" fill-opacity=".82"><rect x="6" y="10" width="2.600" height="2.600" rx=".7"/><rect x="10" y="10" width="2.600" height="2.600" rx=".7"/><rect x="14" y="10" width="2.600" height="2.600" rx=".7"/></g>
<rect x="20" y="4.600" width="10" height="1.300" rx=".65" fill="#f4f2f8" transform="rotate(6 25 5)"/>`;

const gameConsole = `${screen}
<rect x="6.500" y="9" width="19" height="14" fill="#2b2438"/><rect x="7.500" y="10" width="17" height="12" rx=".5" fill="url(#lit)"/><path fill="#ffffff" fill-opacity=".25" d="M7.500 18c4-4 6-2 9-.5s5 0 8-3V22h-17z"/>
<path fill="#f4f2f8" d="M7 8.500v15H5a3 3 0 0 1-3-3v-9a3 3 0 0 1 3-3zM25 8.500v15h2a3 3 0 0 0 3-3v-9a3 3 0 0 0-3-3z"/><circle cx="4.500" cy="12.500" r="1.400" fill="#4a4258"/><circle cx="27.500" cy="18.500" r="1.400" fill="#4a4258"/>
<g fill="#8d879c"><circle cx="4.500" cy="17" r=".6"/><circle cx="4.500" cy="19.600" r=".6"/><circle cx="3.200" cy="18.300" r=".6"/><circle cx="5.800" cy="18.300" r=".6"/><circle cx="27.500" cy="11" r=".6"/><circle cx="27.500" cy="13.600" r=".6"/><circle cx="26.200" cy="12.300" r=".6"/><circle cx="28.800" cy="12.300" r=".6"/></g>`;

const smartwatch = `${screen}
<path fill="url(#skin)" d="M11 1.500h10l1.500 7h-13zM11 30.500h10l1.500-7h-13z"/><rect x="24" y="13" width="1.600" height="4" rx=".7" fill="#8d879c"/><rect x="7.500" y="7" width="17" height="18" rx="4.800" fill="#2b2438"/><rect x="9" y="8.500" width="14" height="15" rx="3.500" fill="#17132a"/>
<g fill="none" stroke-width="1.600" stroke-linecap="round"><path stroke="#ff5d73" d="M16 10.800a5.200 5.200 0 1 1-4.900 3.500"/><path stroke="#9be15d" d="M16 13.200a2.800 2.800 0 1 1-2.700 2"/></g>`;

const earbud =
  '<circle cx="11" cy="7.500" r="3.500" fill="url(#gloss)"/><rect x="10.600" y="7" width="2.500" height="9.500" rx="1.200" fill="url(#gloss)"/><circle cx="9.700" cy="7.200" r="1.300" fill="#5a5168"/>';
const earbuds = `<defs><linearGradient id="gloss" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ffffff"/><stop offset="1" stop-color="#c5cadb"/></linearGradient></defs>
${earbud}<g transform="matrix(-1 0 0 1 32 0)">${earbud}</g><rect x="5" y="15" width="22" height="14" rx="6" fill="url(#gloss)"/><path stroke="#9aa2b8" stroke-width=".6" d="M5 20h22"/><circle cx="16" cy="23" r=".8" fill="#7ed3a1"/>`;

const abaya = `<defs><linearGradient id="silk" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#4a4258"/><stop offset="1" stop-color="#17132a"/></linearGradient></defs>
<path fill="none" stroke="#8d93a8" stroke-width=".9" d="M16 4.500V3a1.200 1.200 0 1 1 1.200-1.200"/><path fill="url(#silk)" d="M12.500 4h7l6 3.500 4.500 11-4.500 1.500-2.500-5 2 14.500H7L9 15l-2.500 5L2 18.500l4.500-11z"/><path stroke="#e9c46a" stroke-width=".8" fill="none" d="M12.500 4 16 9l3.500-5M16 9v20.500M2.300 17.600l4.600 1.600M29.700 17.600l-4.600 1.600M7.200 28h17.600"/>
<path fill="#e9c46a" d="m16 11 1 1.300-1 1.300-1-1.300zM16 15l1 1.300-1 1.300-1-1.300zM16 19l1 1.300-1 1.300-1-1.300z"/>`;

const oud = `<defs><linearGradient id="rosewood" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#f0b878"/><stop offset="1" stop-color="#a8642c"/></linearGradient></defs>
<g transform="rotate(32 16 16)"><path fill="#5b3420" d="M14.700 2.500h2.600V14h-2.600zM17.300 2.500l-5-2.300-.9 1.600 3.300 2.200z"/><path fill="#7a4528" d="M16 11c5 1.500 8.200 5.200 8.200 10.200S20.500 30 16 30s-8.200-3.800-8.200-8.800S11 12.500 16 11z"/><path fill="url(#rosewood)" d="M16 12.300c4.200 1.500 7 4.700 7 8.900 0 4.400-3.100 7.700-7 7.700s-7-3.300-7-7.700c0-4.200 2.800-7.400 7-8.900z"/>
<circle cx="16" cy="19.500" r="2.500" fill="#3f2314"/><circle cx="16" cy="19.500" r="2.900" fill="none" stroke="#fff0cf" stroke-width=".5"/><rect x="12.800" y="25" width="6.400" height="1.100" rx=".5" fill="#3f2314"/><path stroke="#fff6ea" stroke-width=".25" d="M15.300 3v22M15.800 3v22M16.300 3v22M16.800 3v22"/></g>`;

const sim = `<defs><linearGradient id="card" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ff8a94"/><stop offset="1" stop-color="#c02c4a"/></linearGradient><linearGradient id="chip" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ffe9a3"/><stop offset="1" stop-color="#e0a93a"/></linearGradient></defs>
<path fill="url(#card)" d="M8 3.500h11.500L26 10v16.500a2.500 2.500 0 0 1-2.500 2.500h-15A2.500 2.500 0 0 1 6 26.500v-20.500A2.500 2.500 0 0 1 8.500 3.500z"/>
<rect x="10" y="14" width="12" height="10.500" rx="2" fill="url(#chip)"/><path stroke="#a8741c" stroke-width=".6" fill="none" d="M10 17.500h4v4h-4M22 17.500h-4v4h4M14 17.500V14M18 17.500V14M14 21.500v3M18 21.500v3"/>`;

const perfume = `<defs><linearGradient id="scent" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ffd7a8"/><stop offset="1" stop-color="#d9823b"/></linearGradient><linearGradient id="cap" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#5a5168"/><stop offset=".4" stop-color="#8d879c"/><stop offset="1" stop-color="#3a3346"/></linearGradient></defs>
<rect x="12" y="3" width="8" height="6.500" rx="1.200" fill="url(#cap)"/><rect x="13.500" y="9.300" width="5" height="2" fill="#e9c46a"/><rect x="6" y="11" width="20" height="18" rx="3.500" fill="#fff6ea"/><rect x="7.500" y="15" width="17" height="12.500" rx="2.400" fill="url(#scent)"/><rect x="11" y="17.500" width="10" height="6" rx=".8" fill="#fffaf2"/><path stroke="#b9772f" stroke-width=".7" d="M13 19.700h6M14 21.500h4"/><path fill="#ffffff" fill-opacity=".6" d="M8.300 13.500c0-.7.5-1.200 1.200-1.200h.7v14h-.7c-.7 0-1.200-.5-1.200-1.200z"/>`;

export const customIcons: Record<string, string> = {
  ...vehicleIcons,
  ...householdIcons,
  phone,
  tablet,
  'game-console': gameConsole,
  smartwatch,
  earbuds,
  abaya,
  oud,
  sim,
  perfume,
};
