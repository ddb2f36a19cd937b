// Imports of images and fonts: an asset number on devices, a URL in the browser.
declare module '*.woff2' {
  const asset: number;
  export default asset;
}
declare module '*.ttf' {
  const asset: number;
  export default asset;
}
