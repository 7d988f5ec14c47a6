/** SVG icons of vehicles and car parts that the icon package lacks. Red parts can be recoloured. */

const drawWheels = (left: number, right: number, y: number, radius: number) =>
  [left, right]
    .map(
      (x) =>
        `<circle cx="${x}" cy="${y}" r="${radius}" fill="url(#tyre)"/><circle cx="${x}" cy="${y}" r="${radius * 0.56}" fill="url(#hub)"/><circle cx="${x}" cy="${y}" r="${radius * 0.2}" fill="#6f6a7c"/>`,
    )
    .join('');

const carGradients =
  '<defs><linearGradient id="coat" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ff6d78"/><stop offset=".45" stop-color="#e2384c"/><stop offset="1" stop-color="#a01f3d"/></linearGradient>' +
  '<linearGradient id="glass" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#9fe6ff"/><stop offset="1" stop-color="#2f9fe0"/></linearGradient>' +
  '<radialGradient id="tyre"><stop offset=".5" stop-color="#4a4258"/><stop offset="1" stop-color="#2b2438"/></radialGradient>' +
  '<linearGradient id="hub" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#f4f2f8"/><stop offset="1" stop-color="#a9a3b8"/></linearGradient></defs>';

const saloon = `${carGradients}
<path fill="url(#coat)" d="M1.2 20.6c0-2 1.1-3 3.1-3.4l4.2-.7 3.5-3.3c1-.9 2.2-1.4 3.6-1.4h5.200c1.500 0 2.800.5 3.800 1.600l2.900 3.100 1.700.4c1.200.3 1.700 1.100 1.700 2.300v3.300c0 .8-.6 1.400-1.400 1.400H2.600c-.8 0-1.400-.6-1.400-1.400z"/>
<path fill="url(#glass)" d="m10.500 16.600 2.500-2.400c.7-.7 1.600-1 2.600-1h1.200v3.400zM17.900 13.200h2.800c1.100 0 2.100.4 2.800 1.200l2 2.200h-7.600z"/>
<path fill="#ffffff" fill-opacity=".35" d="M4.600 17.900c6-1 16.500-.9 24.300-.2l-.2.700c-7.800-.6-18.100-.6-24.300.3z"/>
<path fill="#3a3346" fill-opacity=".45" d="M17.200 16.600h.4v7h-.4zM1.600 22.400h28.800v.9H1.600z"/>
<path fill="#ffe27a" d="M1.500 19.200c.7-.6 1.700-.9 2.800-.9l-.5 1.400H1.400z"/><path fill="#c4183c" d="M28.400 18.500h1.800l.3 1.500h-1.700z"/>
<rect x="19" y="18.700" width="1.900" height=".5" rx=".25" fill="#ffffff" fill-opacity=".7"/>
${drawWheels(7.6, 24.2, 23.4, 2.9)}`;

const crossover = `${carGradients}
<rect x="13.500" y="8.900" width="12" height="1.200" rx=".6" fill="#4a4258"/>
<path fill="url(#coat)" d="M1.200 21c0-2.200.9-3.300 2.900-3.900l4-1.100 3.400-4.400c.9-1.200 2.200-1.800 3.700-1.800h8.300c1.600 0 3 .7 3.900 2l2.400 3.600.7.7c.4.500.6 1 .6 1.700v4.600c0 .8-.6 1.400-1.400 1.400H2.600c-.8 0-1.400-.6-1.400-1.400z"/>
<path fill="url(#glass)" d="m10.600 16 2.700-3.400c.5-.7 1.200-1 2-1h1.900v4.300zM18.200 11.600h4.300v4.200h-4.300zM23.500 11.600c1.100 0 2 .4 2.600 1.300l1.700 2.900h-4.300z"/>
<path fill="#ffffff" fill-opacity=".35" d="M4.600 17.600c6-1 17-.9 25.600-.2l-.1.700c-8.600-.6-19-.6-25.400.3z"/>
<path fill="#3a3346" fill-opacity=".6" d="M1.200 21.400h29.900v1c0 .8-.6 1.400-1.400 1.400H2.600c-.8 0-1.400-.6-1.400-1.400z"/><path fill="#3a3346" fill-opacity=".4" d="M17.500 16h.4v5.400h-.4z"/>
<path fill="#ffe27a" d="M1.600 18.900c.8-.8 1.900-1.100 3.200-1.200l-.6 1.600H1.500z"/><path fill="#c4183c" d="M29 16.700h1.600l.4 2.200h-1.800z"/>
${drawWheels(7.9, 24.4, 23.3, 3.3)}`;

const sports = `${carGradients}
<path fill="url(#coat)" d="M1 21.200c0-1.500.9-2.400 2.500-2.700l6.300-1.200 3.300-2.400c1.100-.8 2.400-1.200 3.800-1.200h3.500c2.200 0 4.300.8 5.900 2.200l1.600 1.400 2.100.4c.7.100 1.100.7 1.100 1.400v3.600c0 .8-.6 1.400-1.400 1.400H2.400c-.8 0-1.400-.6-1.400-1.400z"/>
<path fill="url(#glass)" d="m12.200 17.600 2.300-1.700c.8-.600 1.700-.8 2.700-.8h1.200v2.400zM19.500 15.100h1c1.600 0 3.100.5 4.400 1.400l1.200.9-6.600.1z"/>
<path fill="#ffffff" fill-opacity=".35" d="M3.800 19.300c7.600-1.100 17.300-1.200 26-.5l-.1.600c-8.700-.6-18.300-.5-26.100.5z"/>
<path fill="#3a3346" fill-opacity=".5" d="M1.400 22.900h29.200v.9H1.400zM18.600 17.700h.4v5.100h-.4z"/>

<path fill="#fff3b0" d="M1.300 20.200c1-.6 2.200-.9 3.600-1l-.9 1.300H1.200z"/><path fill="#c4183c" d="M29 19.500h1.600l.2 1H29z"/>
${drawWheels(7.4, 24.6, 23.4, 3)}`;

const jetski = `<defs><linearGradient id="hull" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ff6d78"/><stop offset="1" stop-color="#a01f3d"/></linearGradient><linearGradient id="wave" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#6fc6ff"/><stop offset="1" stop-color="#3384e6"/></linearGradient></defs>
<path fill="url(#hull)" d="M1.500 17.500c4-.4 7-2.400 9.600-3.800l2.600.2 2.400 2.300h11.700c1.300 0 2.200.9 2.200 2.100v2.200c0 2.300-1.700 4-4 4H9.500c-3.900 0-6.800-2.900-8-7z"/><path fill="#ffffff" fill-opacity=".85" d="M2.300 19c8.200.9 18.200 1 27.600.2l-.2 1.700c-9 .8-18.500.7-26.500-.2z"/>
<path fill="#2b2438" d="M17.500 13.500h8.300c1.500 0 2.700 1.200 2.700 2.700H16.900zM9.700 10.300l1.300-.5 2.800 4.400-2.400.1z"/><rect x="8" y="9.200" width="5" height="1.400" rx=".7" fill="#4a4258"/>
<path fill="url(#wave)" d="M0 24c2-1.600 4-1.600 6 0s4 1.600 6 0 4-1.600 6 0 4 1.600 6 0 4-1.600 8 0v6H0z"/>`;

const caravan = `<defs><linearGradient id="shell" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ffffff"/><stop offset="1" stop-color="#d8dbe8"/></linearGradient>
<linearGradient id="pane" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#9fe6ff"/><stop offset="1" stop-color="#2f9fe0"/></linearGradient></defs>
<path fill="url(#shell)" d="M3 11.500C3 8.500 5.500 6 8.500 6h15c3 0 5.500 2.500 5.500 5.500V23H5a2 2 0 0 1-2-2z"/><path fill="#e2384c" d="M3 16.500h26v2.400H3z"/><rect x="6" y="9.500" width="7" height="5" rx="1" fill="url(#pane)"/><rect x="16" y="9" width="5.500" height="14" rx="1" fill="#b9bdd0"/><rect x="17" y="10.200" width="3.500" height="4" rx=".6" fill="url(#pane)"/><rect x="23.500" y="9.500" width="3.500" height="5" rx="1" fill="url(#pane)"/><path stroke="#6f6a7c" stroke-width="1" d="M29 22.500h2.500"/>
<circle cx="11" cy="23.500" r="3" fill="#2b2438"/><circle cx="11" cy="23.500" r="1.500" fill="#d8dbe8"/>`;

const plate = `<defs><linearGradient id="metal" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#ffffff"/><stop offset="1" stop-color="#dcdde6"/></linearGradient></defs>
<rect x="1" y="10" width="30" height="12" rx="1.600" fill="#3a3346"/><rect x="1.700" y="10.700" width="28.600" height="10.600" rx="1.100" fill="url(#metal)"/><rect x="1.700" y="10.700" width="5.400" height="10.600" rx="1.100" fill="#8a1538"/>
<g fill="#2b2438" font-family="Arial, Helvetica, sans-serif" font-weight="700"><text x="18.700" y="19" font-size="7.400" text-anchor="middle" letter-spacing=".3">••777</text></g>
<circle cx="9" cy="12.300" r=".5" fill="#8d879c"/><circle cx="28.600" cy="12.300" r=".5" fill="#8d879c"/>`;

const alloy = `<defs><linearGradient id="rim" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#f6f6fa"/><stop offset="1" stop-color="#a7adbf"/></linearGradient></defs>
<circle cx="16" cy="16" r="14" fill="#2b2438"/><circle cx="16" cy="16" r="12.400" fill="none" stroke="#4a4258" stroke-width="1"/><circle cx="16" cy="16" r="9.800" fill="#555c70"/><g fill="url(#rim)">${[0, 60, 120, 180, 240, 300].map((angle) => `<path transform="rotate(${angle} 16 16)" d="M14.300 16 13.200 6.700h5.600L17.700 16z"/>`).join('')}</g><circle cx="16" cy="16" r="9.800" fill="none" stroke="url(#rim)" stroke-width="1.500"/><circle cx="16" cy="16" r="2.300" fill="#e2384c"/>`;

export const vehicleIcons = { saloon, crossover, sports, jetski, caravan, plate, alloy };
