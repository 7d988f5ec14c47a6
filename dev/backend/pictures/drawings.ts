/** Objects that the icon package lacks, drawn like its own: 32 by 32, soft gradients. Red is what a paint may change. */

const wheels = (left: number, right: number, y: number, r: number) =>
  [left, right]
    .map(
      (x) =>
        `<circle cx="${x}" cy="${y}" r="${r}" fill="url(#tyre)"/><circle cx="${x}" cy="${y}" r="${r * 0.56}" fill="url(#hub)"/><circle cx="${x}" cy="${y}" r="${r * 0.2}" fill="#6f6a7c"/>`,
    )
    .join('');

const carPaints =
  '<defs><linearGradient id="coat" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ff6d78"/><stop offset=".45" stop-color="#e2384c"/><stop offset="1" stop-color="#a01f3d"/></linearGradient>' +
  '<linearGradient id="glass" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#9fe6ff"/><stop offset="1" stop-color="#2f9fe0"/></linearGradient>' +
  '<radialGradient id="tyre"><stop offset=".5" stop-color="#4a4258"/><stop offset="1" stop-color="#2b2438"/></radialGradient>' +
  '<linearGradient id="hub" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#f4f2f8"/><stop offset="1" stop-color="#a9a3b8"/></linearGradient></defs>';

const saloon = `${carPaints}
<path fill="url(#coat)" d="M1.2 20.6c0-2 1.1-3 3.1-3.4l4.2-.7 3.5-3.3c1-.9 2.2-1.4 3.6-1.4h5.200c1.500 0 2.800.5 3.800 1.600l2.900 3.100 1.700.4c1.200.3 1.700 1.100 1.700 2.300v3.300c0 .8-.6 1.400-1.400 1.400H2.600c-.8 0-1.400-.6-1.400-1.400z"/>
<path fill="url(#glass)" d="m10.500 16.600 2.500-2.400c.7-.7 1.600-1 2.600-1h1.200v3.400zM17.900 13.200h2.800c1.100 0 2.100.4 2.800 1.200l2 2.200h-7.600z"/>
<path fill="#ffffff" fill-opacity=".35" d="M4.600 17.900c6-1 16.500-.9 24.300-.2l-.2.700c-7.800-.6-18.100-.6-24.300.3z"/>
<path fill="#3a3346" fill-opacity=".45" d="M17.200 16.600h.4v7h-.4zM1.600 22.400h28.800v.9H1.600z"/>
<path fill="#ffe27a" d="M1.500 19.200c.7-.6 1.700-.9 2.800-.9l-.5 1.400H1.400z"/><path fill="#c4183c" d="M28.400 18.500h1.800l.3 1.500h-1.700z"/>
<rect x="19" y="18.700" width="1.900" height=".5" rx=".25" fill="#ffffff" fill-opacity=".7"/>
${wheels(7.6, 24.2, 23.4, 2.9)}`;

const sports = `${carPaints}
<path fill="url(#coat)" d="M1 21.200c0-1.500.9-2.400 2.500-2.700l6.300-1.200 3.300-2.400c1.100-.8 2.400-1.200 3.800-1.200h3.500c2.200 0 4.300.8 5.900 2.200l1.600 1.400 2.100.4c.7.100 1.100.7 1.100 1.400v3.600c0 .8-.6 1.400-1.400 1.400H2.400c-.8 0-1.400-.6-1.400-1.400z"/>
<path fill="url(#glass)" d="m12.200 17.600 2.300-1.700c.8-.600 1.700-.8 2.700-.8h1.200v2.400zM19.500 15.100h1c1.600 0 3.100.5 4.400 1.400l1.200.9-6.600.1z"/>
<path fill="#ffffff" fill-opacity=".35" d="M3.800 19.300c7.600-1.100 17.300-1.200 26-.5l-.1.600c-8.700-.6-18.300-.5-26.100.5z"/>
<path fill="#3a3346" fill-opacity=".5" d="M1.400 22.900h29.200v.9H1.400zM18.600 17.700h.4v5.100h-.4z"/>

<path fill="#fff3b0" d="M1.300 20.200c1-.6 2.200-.9 3.600-1l-.9 1.300H1.200z"/><path fill="#c4183c" d="M29 19.500h1.600l.2 1H29z"/>
${wheels(7.4, 24.6, 23.4, 3)}`;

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

const plate = `<defs><linearGradient id="metal" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ffffff"/><stop offset="1" stop-color="#dcdde6"/></linearGradient></defs>
<rect x="1" y="10" width="30" height="12" rx="1.600" fill="#3a3346"/><rect x="1.700" y="10.700" width="28.600" height="10.600" rx="1.100" fill="url(#metal)"/><rect x="1.700" y="10.700" width="5.400" height="10.600" rx="1.100" fill="#8a1538"/>
<g fill="#2b2438" font-family="Arial, Helvetica, sans-serif" font-weight="700"><text x="18.700" y="19" font-size="7.400" text-anchor="middle" letter-spacing=".3">••777</text></g>
<circle cx="9" cy="12.300" r=".5" fill="#8d879c"/><circle cx="28.600" cy="12.300" r=".5" fill="#8d879c"/>`;

const sim = `<defs><linearGradient id="card" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ff8a94"/><stop offset="1" stop-color="#c02c4a"/></linearGradient><linearGradient id="chip" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ffe9a3"/><stop offset="1" stop-color="#e0a93a"/></linearGradient></defs>
<path fill="url(#card)" d="M8 3.500h11.500L26 10v16.500a2.500 2.500 0 0 1-2.500 2.500h-15A2.500 2.500 0 0 1 6 26.500v-20.500A2.500 2.500 0 0 1 8.500 3.500z"/>
<rect x="10" y="14" width="12" height="10.500" rx="2" fill="url(#chip)"/><path stroke="#a8741c" stroke-width=".6" fill="none" d="M10 17.500h4v4h-4M22 17.500h-4v4h4M14 17.500V14M18 17.500V14M14 21.500v3M18 21.500v3"/>`;

const perfume = `<defs><linearGradient id="scent" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ffd7a8"/><stop offset="1" stop-color="#d9823b"/></linearGradient><linearGradient id="cap" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#5a5168"/><stop offset=".4" stop-color="#8d879c"/><stop offset="1" stop-color="#3a3346"/></linearGradient></defs>
<rect x="12" y="3" width="8" height="6.500" rx="1.200" fill="url(#cap)"/><rect x="13.500" y="9.300" width="5" height="2" fill="#e9c46a"/><rect x="6" y="11" width="20" height="18" rx="3.500" fill="#fff6ea"/><rect x="7.500" y="15" width="17" height="12.500" rx="2.400" fill="url(#scent)"/><rect x="11" y="17.500" width="10" height="6" rx=".8" fill="#fffaf2"/><path stroke="#b9772f" stroke-width=".7" d="M13 19.700h6M14 21.500h4"/><path fill="#ffffff" fill-opacity=".6" d="M8.300 13.500c0-.7.5-1.200 1.200-1.200h.7v14h-.7c-.7 0-1.200-.5-1.200-1.200z"/>`;

const rug = `<defs><linearGradient id="wool" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#c23b4d"/><stop offset="1" stop-color="#7d1a33"/></linearGradient></defs>
<path stroke="#f1e3c6" stroke-width=".6" d="M2 8v16M1 8.500h1M1 10.500h1M1 12.500h1M1 14.500h1M1 16.500h1M1 18.500h1M1 20.500h1M1 22.500h1M30 8.500h1M30 10.500h1M30 12.500h1M30 14.500h1M30 16.500h1M30 18.500h1M30 20.500h1M30 22.500h1"/>
<rect x="2" y="7.500" width="28" height="17" rx=".6" fill="url(#wool)"/><rect x="4" y="9.500" width="24" height="13" fill="none" stroke="#f3d9a4" stroke-width=".8"/><rect x="5.600" y="11.100" width="20.800" height="9.800" fill="none" stroke="#2d4a7c" stroke-width=".9"/>
<path fill="#f3d9a4" d="m16 11.800 5 4.200-5 4.200-5-4.200z"/><path fill="#2d4a7c" d="m16 13.400 3 2.600-3 2.600-3-2.600z"/><path fill="#f3d9a4" d="m8.500 14.200 1.500 1.800-1.500 1.800L7 16zM23.500 14.200 25 16l-1.500 1.800L22 16z"/>`;

const jetski = `<defs><linearGradient id="hull" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ff6d78"/><stop offset="1" stop-color="#a01f3d"/></linearGradient><linearGradient id="wave" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#6fc6ff"/><stop offset="1" stop-color="#3384e6"/></linearGradient></defs>
<path fill="url(#hull)" d="M1.500 17.500c4-.4 7-2.400 9.600-3.800l2.600.2 2.400 2.300h11.700c1.300 0 2.200.9 2.200 2.100v2.200c0 2.300-1.700 4-4 4H9.500c-3.900 0-6.800-2.900-8-7z"/><path fill="#ffffff" fill-opacity=".85" d="M2.300 19c8.200.9 18.200 1 27.600.2l-.2 1.700c-9 .8-18.500.7-26.500-.2z"/>
<path fill="#2b2438" d="M17.500 13.500h8.300c1.500 0 2.700 1.200 2.700 2.700H16.900zM9.700 10.300l1.300-.5 2.800 4.400-2.400.1z"/><rect x="8" y="9.200" width="5" height="1.400" rx=".7" fill="#4a4258"/>
<path fill="url(#wave)" d="M0 24c2-1.600 4-1.600 6 0s4 1.600 6 0 4-1.600 6 0 4 1.600 6 0 4-1.600 8 0v6H0z"/>`;

const caravan = `<defs><linearGradient id="shell" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ffffff"/><stop offset="1" stop-color="#d8dbe8"/></linearGradient>
<linearGradient id="pane" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#9fe6ff"/><stop offset="1" stop-color="#2f9fe0"/></linearGradient></defs>
<path fill="url(#shell)" d="M3 11.500C3 8.500 5.500 6 8.500 6h15c3 0 5.500 2.500 5.500 5.500V23H5a2 2 0 0 1-2-2z"/><path fill="#e2384c" d="M3 16.500h26v2.400H3z"/><rect x="6" y="9.500" width="7" height="5" rx="1" fill="url(#pane)"/><rect x="16" y="9" width="5.500" height="14" rx="1" fill="#b9bdd0"/><rect x="17" y="10.200" width="3.500" height="4" rx=".6" fill="url(#pane)"/><rect x="23.500" y="9.500" width="3.500" height="5" rx="1" fill="url(#pane)"/><path stroke="#6f6a7c" stroke-width="1" d="M29 22.500h2.500"/>
<circle cx="11" cy="23.500" r="3" fill="#2b2438"/><circle cx="11" cy="23.500" r="1.500" fill="#d8dbe8"/>`;

const tv = `<defs><linearGradient id="film" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ffb36b"/><stop offset=".45" stop-color="#e2557a"/><stop offset="1" stop-color="#4a3a9c"/></linearGradient></defs>
<rect x="1" y="5" width="30" height="18.500" rx="1.200" fill="#2b2438"/><rect x="1.800" y="5.800" width="28.400" height="16.700" rx=".7" fill="url(#film)"/><path fill="#2c2566" fill-opacity=".75" d="M1.800 18.500c4-3.500 6.500-4 9.500-2s5.500 1 8-1.500 6-2.500 10.900.8v6.700H1.800z"/><circle cx="21.500" cy="11" r="2.600" fill="#ffe9a8"/>
<path fill="#4a4258" d="M8 23.500h2l-1.500 4H6.500zM22 23.500h2l1.500 4h-2z"/>`;

const washer = `<defs><linearGradient id="body" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#ffffff"/><stop offset="1" stop-color="#d3d7e4"/></linearGradient><radialGradient id="drum" cx=".38" cy=".35"><stop stop-color="#bfe9fb"/><stop offset="1" stop-color="#3a78b5"/></radialGradient></defs>
<rect x="5" y="3" width="22" height="26.500" rx="2" fill="url(#body)"/><rect x="5" y="3" width="22" height="5.500" rx="2" fill="#c5cadb"/><rect x="7" y="4.800" width="6" height="2" rx=".6" fill="#ffffff"/><circle cx="23.600" cy="5.800" r="1.500" fill="#6f7891"/><circle cx="19.500" cy="5.800" r=".8" fill="#7ed3a1"/>
<circle cx="16" cy="18.500" r="8" fill="#9aa2b8"/><circle cx="16" cy="18.500" r="6.200" fill="url(#drum)"/><path fill="#ffffff" fill-opacity=".55" d="M10.200 19.500c2-1.800 3.800-1.800 5.800 0s3.800 1.800 5.800 0c-.4 3-2.900 5.200-5.800 5.200s-5.400-2.200-5.800-5.200z"/>`;

const alloy = `<defs><linearGradient id="rim" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#f6f6fa"/><stop offset="1" stop-color="#a7adbf"/></linearGradient></defs>
<circle cx="16" cy="16" r="14" fill="#2b2438"/><circle cx="16" cy="16" r="12.400" fill="none" stroke="#4a4258" stroke-width="1"/><circle cx="16" cy="16" r="9.800" fill="#555c70"/><g fill="url(#rim)">${[0, 60, 120, 180, 240, 300].map((turn) => `<path transform="rotate(${turn} 16 16)" d="M14.300 16 13.200 6.700h5.600L17.700 16z"/>`).join('')}</g><circle cx="16" cy="16" r="9.800" fill="none" stroke="url(#rim)" stroke-width="1.500"/><circle cx="16" cy="16" r="2.300" fill="#e2384c"/>`;

const vacuum = `<defs><linearGradient id="lid" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ffffff"/><stop offset="1" stop-color="#cfd3e0"/></linearGradient></defs>
<ellipse cx="16" cy="22" rx="14" ry="6.800" fill="#3a3346"/><ellipse cx="16" cy="19" rx="14" ry="6.800" fill="url(#lid)"/><ellipse cx="16" cy="18" rx="5" ry="2.300" fill="#5a6ff0"/><ellipse cx="16" cy="17.500" rx="3.200" ry="1.400" fill="#a9b6ff"/><path stroke="#5ee0b0" stroke-width=".9" stroke-linecap="round" d="M12 23.800c2.600.5 5.400.5 8 0"/>`;

export const ownDrawings: Record<string, string> = {
  saloon,
  sports,
  phone,
  tablet,
  plate,
  sim,
  perfume,
  rug,
  jetski,
  caravan,
  tv,
  washer,
  alloy,
  vacuum,
};
