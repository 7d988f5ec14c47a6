/** SVG icons of household items that the icon package lacks. Red parts can be recoloured. */

const rug = `<defs><linearGradient id="wool" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#c23b4d"/><stop offset="1" stop-color="#7d1a33"/></linearGradient></defs>
<path stroke="#f1e3c6" stroke-width=".6" d="M2 8v16M1 8.500h1M1 10.500h1M1 12.500h1M1 14.500h1M1 16.500h1M1 18.500h1M1 20.500h1M1 22.500h1M30 8.500h1M30 10.500h1M30 12.500h1M30 14.500h1M30 16.500h1M30 18.500h1M30 20.500h1M30 22.500h1"/>
<rect x="2" y="7.500" width="28" height="17" rx=".6" fill="url(#wool)"/><rect x="4" y="9.500" width="24" height="13" fill="none" stroke="#f3d9a4" stroke-width=".8"/><rect x="5.600" y="11.100" width="20.800" height="9.800" fill="none" stroke="#2d4a7c" stroke-width=".9"/>
<path fill="#f3d9a4" d="m16 11.800 5 4.200-5 4.200-5-4.200z"/><path fill="#2d4a7c" d="m16 13.400 3 2.600-3 2.600-3-2.600z"/><path fill="#f3d9a4" d="m8.500 14.200 1.500 1.800-1.500 1.800L7 16zM23.500 14.200 25 16l-1.500 1.800L22 16z"/>`;

const tv = `<defs><linearGradient id="film" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ffb36b"/><stop offset=".45" stop-color="#e2557a"/><stop offset="1" stop-color="#4a3a9c"/></linearGradient></defs>
<rect x="1" y="5" width="30" height="18.500" rx="1.200" fill="#2b2438"/><rect x="1.800" y="5.800" width="28.400" height="16.700" rx=".7" fill="url(#film)"/><path fill="#2c2566" fill-opacity=".75" d="M1.800 18.500c4-3.500 6.500-4 9.500-2s5.500 1 8-1.500 6-2.500 10.900.8v6.700H1.800z"/><circle cx="21.500" cy="11" r="2.600" fill="#ffe9a8"/>
<path fill="#4a4258" d="M8 23.500h2l-1.500 4H6.500zM22 23.500h2l1.500 4h-2z"/>`;

const washer = `<defs><linearGradient id="body" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ffffff"/><stop offset="1" stop-color="#d3d7e4"/></linearGradient><radialGradient id="drum" cx=".38" cy=".35"><stop stop-color="#bfe9fb"/><stop offset="1" stop-color="#3a78b5"/></radialGradient></defs>
<rect x="5" y="3" width="22" height="26.500" rx="2" fill="url(#body)"/><rect x="5" y="3" width="22" height="5.500" rx="2" fill="#c5cadb"/><rect x="7" y="4.800" width="6" height="2" rx=".6" fill="#ffffff"/><circle cx="23.600" cy="5.800" r="1.500" fill="#6f7891"/><circle cx="19.500" cy="5.800" r=".8" fill="#7ed3a1"/>
<circle cx="16" cy="18.500" r="8" fill="#9aa2b8"/><circle cx="16" cy="18.500" r="6.200" fill="url(#drum)"/><path fill="#ffffff" fill-opacity=".55" d="M10.200 19.500c2-1.800 3.800-1.800 5.800 0s3.800 1.800 5.800 0c-.4 3-2.900 5.200-5.800 5.200s-5.400-2.200-5.800-5.200z"/>`;

const vacuum = `<defs><linearGradient id="lid" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ffffff"/><stop offset="1" stop-color="#cfd3e0"/></linearGradient></defs>
<ellipse cx="16" cy="22" rx="14" ry="6.800" fill="#3a3346"/><ellipse cx="16" cy="19" rx="14" ry="6.800" fill="url(#lid)"/><ellipse cx="16" cy="18" rx="5" ry="2.300" fill="#5a6ff0"/><ellipse cx="16" cy="17.500" rx="3.200" ry="1.400" fill="#a9b6ff"/><path stroke="#5ee0b0" stroke-width=".9" stroke-linecap="round" d="M12 23.800c2.600.5 5.400.5 8 0"/>`;

const armchair = `<defs><linearGradient id="velvet" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ff8a94"/><stop offset="1" stop-color="#a01f3d"/></linearGradient></defs>
<path stroke="#8a5a34" stroke-width="1.800" stroke-linecap="round" d="m8.500 25-1 4M23.500 25l1 4"/><rect x="6.500" y="5" width="19" height="17" rx="5.500" fill="url(#velvet)"/><path stroke="#ffffff" stroke-opacity=".3" stroke-width=".7" d="M12.500 7v9M16 6.500V16M19.500 7v9"/>
<rect x="8" y="16.500" width="16" height="6" rx="2.500" fill="#ff8a94"/><rect x="3" y="13" width="6.500" height="13" rx="3.200" fill="url(#velvet)"/><rect x="22.500" y="13" width="6.500" height="13" rx="3.200" fill="url(#velvet)"/><rect x="8" y="21.500" width="16" height="4.500" rx="1" fill="#8d1b36"/>`;

const diner =
  '<path stroke="#7a4a28" stroke-width="1.500" stroke-linecap="round" fill="none" d="M2.500 7.500 4 18.500l-1 10M4 18.500h6l.7 10"/><path stroke="#c98a52" stroke-width="1" d="M3 10.500h.5M3.300 13h.5"/>';
const diningTable = `<defs><linearGradient id="acacia" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#d99a5f"/><stop offset="1" stop-color="#9a6234"/></linearGradient></defs>
${diner}<g transform="matrix(-1 0 0 1 32 0)">${diner}</g><path fill="url(#acacia)" d="M14.300 15h3.400v11h3.800v2.500h-11V26h3.800z"/><rect x="6" y="12.800" width="20" height="2.600" rx="1.100" fill="url(#acacia)"/>
<path fill="#8fb7e6" d="M12.500 9.800h7c0 1.800-1.300 3-3.500 3s-3.500-1.200-3.500-3z"/><circle cx="14.600" cy="8.900" r="1.300" fill="#e2384c"/><circle cx="17.300" cy="8.800" r="1.400" fill="#f0a53a"/>`;

const coffeeMachine = `<defs><linearGradient id="steel" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#eceef4"/><stop offset="1" stop-color="#9aa2b8"/></linearGradient></defs>
<path fill="#5a5168" fill-opacity=".85" d="M9 2.500h8l-1.200 5h-5.600z"/><rect x="5" y="6.500" width="22" height="7.500" rx="2" fill="url(#steel)"/><rect x="19" y="13" width="8" height="14" fill="url(#steel)"/><rect x="7" y="13" width="12" height="14" fill="#3a3346"/><rect x="4.500" y="26" width="23" height="3" rx="1.300" fill="#6f7891"/>
<circle cx="23" cy="10.200" r="1.700" fill="#3a3346"/><circle cx="18.500" cy="10.200" r=".8" fill="#7ed3a1"/><path stroke="#3a3346" stroke-width="1.400" stroke-linecap="round" d="M4 15.500h5"/><path fill="#8d879c" d="M9 14h7v2.200h-1.800v1.600h-3.400v-1.600H9z"/><path fill="#ffffff" d="M9.300 20.500h6.400v2.700a2.500 2.500 0 0 1-2.500 2.500h-1.400a2.500 2.500 0 0 1-2.500-2.500z"/><path stroke="#a8703f" stroke-width=".7" d="M12.500 18v2.500"/>`;

const stroller = `<defs><linearGradient id="cloth" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ff8a94"/><stop offset="1" stop-color="#c02c4a"/></linearGradient></defs>
<path fill="none" stroke="#5a5168" stroke-width="1.300" stroke-linecap="round" stroke-linejoin="round" d="M28.500 7.500h-2.700L10.500 26M12 20l9.500 6"/><path fill="url(#cloth)" d="M15 4.500A10.500 10.500 0 0 0 4.500 15H15z"/><path stroke="#ffffff" stroke-opacity=".4" stroke-width=".7" fill="none" d="M15 15 8 7.300M15 15 11 5.300"/>
<path fill="#4a4258" d="M4.500 15h19c0 4.600-3.400 7.500-9.500 7.500S4.500 19.600 4.500 15z"/><path fill="#ffffff" fill-opacity=".25" d="M4.500 15h19l-.2 1.500H4.700z"/>
<circle cx="9.500" cy="26.500" r="2.900" fill="#2b2438"/><circle cx="9.500" cy="26.500" r="1.300" fill="#d8dbe8"/><circle cx="22" cy="26.500" r="2.900" fill="#2b2438"/><circle cx="22" cy="26.500" r="1.300" fill="#d8dbe8"/>`;

const weight =
  '<rect x="9" y="14.800" width="14" height="2.400" rx="1" fill="#c5cadb"/><rect x="6" y="10" width="4" height="12" rx="1.500" fill="url(#iron)"/><rect x="22" y="10" width="4" height="12" rx="1.500" fill="url(#iron)"/><rect x="3.300" y="12" width="3" height="8" rx="1.300" fill="#4a4258"/><rect x="25.700" y="12" width="3" height="8" rx="1.300" fill="#4a4258"/>';
const dumbbells = `<defs><linearGradient id="iron" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#7b7690"/><stop offset="1" stop-color="#2b2438"/></linearGradient></defs><g transform="translate(2 -6.500) rotate(-9 16 16)">${weight}</g><g transform="translate(-.5 7)">${weight}</g>`;

const coolBox = `<defs><linearGradient id="cold" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#4fa8ee"/><stop offset="1" stop-color="#1f5fb8"/></linearGradient></defs>
<path fill="none" stroke="#8d93a8" stroke-width="1.400" d="M8 11V6.500A1.500 1.500 0 0 1 9.500 5h13A1.500 1.500 0 0 1 24 6.500V11"/><rect x="4" y="13" width="24" height="14.500" rx="2.200" fill="url(#cold)"/><rect x="3" y="9.500" width="26" height="5" rx="1.800" fill="#ffffff"/><rect x="13.500" y="13" width="5" height="3.500" rx=".9" fill="#c5cadb"/>
<path stroke="#ffffff" stroke-width="1.100" stroke-linecap="round" d="M16 19v6M13.400 20.500l5.200 3M18.600 20.500l-5.200 3"/><circle cx="7.500" cy="27.500" r="1.800" fill="#2b2438"/><circle cx="24.500" cy="27.500" r="1.800" fill="#2b2438"/>`;

export const householdIcons = {
  rug,
  tv,
  washer,
  vacuum,
  armchair,
  'dining-table': diningTable,
  'coffee-machine': coffeeMachine,
  stroller,
  dumbbells,
  'cool-box': coolBox,
};
