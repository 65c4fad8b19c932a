/** The build joins all style sheets, so the map library's own would be loaded at the start of the app. */
export const mapStyles = `
.map { position: absolute; inset: 0; isolation: isolate; overflow: hidden; background: #f1ebdf; }
.map:focus-visible { outline: 2px solid #7d6336; outline-offset: -3px; }
.map .leaflet-pane, .map .leaflet-layer, .map .leaflet-tile, .map .leaflet-tile-container, .map-pin {
  position: absolute; left: 0; top: 0;
}
.map .leaflet-pane { z-index: 400; }
.map .leaflet-tile-pane { z-index: 200; }
.map .leaflet-marker-pane { z-index: 600; }
.map .leaflet-tile { visibility: hidden; max-width: none; user-select: none; pointer-events: none; }
.map .leaflet-tile-loaded { visibility: inherit; }
.map .leaflet-zoom-animated { transform-origin: 0 0; }
.map .leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.map .leaflet-pan-anim .leaflet-tile, .map .leaflet-zoom-anim .leaflet-tile { transition: none; }
.map.leaflet-touch-zoom, .map.leaflet-touch-drag { touch-action: none; }
.map.leaflet-grab { cursor: grab; }
.leaflet-dragging .map { cursor: grabbing; }
.map .leaflet-control-container > .leaflet-top { position: absolute; z-index: 1000; top: 12px; }
.map .leaflet-control-container > .leaflet-left { left: 12px; }
.map .leaflet-control-zoom {
  overflow: hidden; border-radius: 10px; background: #ffffff; box-shadow: 0 1px 4px rgba(66, 51, 25, 0.25);
}
.map .leaflet-control-zoom a {
  display: block; width: 32px; height: 32px; font: 20px/32px 'Lato-Regular', sans-serif;
  text-align: center; text-decoration: none; color: #2d2926; user-select: none;
}
.map .leaflet-control-zoom a + a { border-top: 1px solid #e4ddd2; }
.map .leaflet-control-zoom .leaflet-disabled { color: #cccccc; cursor: default; }
`
