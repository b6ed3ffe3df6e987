/** Background colour and drawing, on a field of 96 by 96. The list shows the middle as a circle. */
const drawings: Readonly<Record<string, readonly [background: string, shapes: string]>> = {
  vegetables: [
    '#fdeddc',
    '<path d="M47 36C36 31 35 22 38 16c7 4 10 11 9 20Zm2 0c-1-10 2-17 9-21 4 7 2 16-9 21Z" fill="#5aa469"/><path d="M34 42c4-9 24-9 28 0L51 78c-1 4-5 4-6 0Z" fill="#f08a3c"/><path d="M38 50h10M49 60h6" stroke="#cf6a22" stroke-width="2.5" stroke-linecap="round"/>',
  ],
  fruit: [
    '#fce6e4',
    '<path d="M48 38c-9-8-25-3-25 15 0 17 14 29 25 23 11 6 25-6 25-23 0-18-16-23-25-15Z" fill="#e4574f"/><path d="M48 39c0-8 2-13 5-17" stroke="#7a5230" stroke-width="4" stroke-linecap="round" fill="none"/><path d="M54 30c4-9 13-10 17-8-2 8-9 11-17 8Z" fill="#5aa469"/>',
  ],
  grains: [
    '#fbf1d6',
    '<path d="M48 84V34" stroke="#b98a2f" stroke-width="4" stroke-linecap="round"/><path d="M48 32c-7-6-6-14 0-20 6 6 7 14 0 20Zm-3 17c-10 0-14-6-14-13 9-1 14 4 14 13Zm6 0c0-9 5-14 14-13 0 7-4 13-14 13Zm-6 17c-10 0-14-6-14-13 9-1 14 4 14 13Zm6 0c0-9 5-14 14-13 0 7-4 13-14 13Z" fill="#e2b14a"/>',
  ],
  bread: [
    '#f8ecdd',
    '<path d="M22 44c0-19 52-19 52 0 0 5-2 8-5 9v17c0 3-2 5-5 5H32c-3 0-5-2-5-5V53c-3-1-5-4-5-9Z" fill="#c98544"/><path d="M28 44c0-12 40-12 40 0 0 4-5 5-5 5v20H33V49s-5-1-5-5Z" fill="#f0cf9b"/>',
  ],
  legumes: [
    '#e8f3e1',
    '<path d="M16 44c10 32 54 32 64 0 2-5-3-8-6-4-12 16-40 16-52 0-3-4-8-1-6 4Z" fill="#5f9e55"/><circle cx="32" cy="51" r="7" fill="#9ccc7f"/><circle cx="48" cy="56" r="8" fill="#9ccc7f"/><circle cx="64" cy="51" r="7" fill="#9ccc7f"/>',
  ],
  dairy: [
    '#e3f0f8',
    '<path d="M40 16h16v12l8 12v36c0 3-2 5-5 5H37c-3 0-5-2-5-5V40l8-12Z" fill="#fff"/><path d="M32 50h32v26c0 3-2 5-5 5H37c-3 0-5-2-5-5Z" fill="#a9d0e8"/><rect x="38" y="14" width="20" height="7" rx="2" fill="#4d8fb8"/>',
  ],
  cheese: [
    '#fdf3d3',
    '<path d="M18 52 66 28c7 5 11 13 12 24Z" fill="#f7d774"/><path d="M18 52h60v20H18Z" fill="#eeb93c"/><circle cx="34" cy="62" r="5" fill="#d59a20"/><circle cx="58" cy="64" r="4" fill="#d59a20"/><circle cx="60" cy="43" r="4" fill="#e3b03a"/>',
  ],
  plantBased: [
    '#e6f2ea',
    '<path d="m32 30 6-14h20l6 14v50H32Z" fill="#fff"/><path d="M32 30h32v8H32Z" fill="#7fb894"/><path d="M48 70c-12-4-12-16-2-24 10 6 13 18 2 24Z" fill="#4f9a6a"/><path d="M47 72V56" stroke="#fff" stroke-width="2.5" stroke-linecap="round"/>',
  ],
  meat: [
    '#f9e5df',
    '<path d="m56 56 14 14" stroke="#fff" stroke-width="9" stroke-linecap="round"/><circle cx="70" cy="76" r="6" fill="#fff"/><circle cx="76" cy="70" r="6" fill="#fff"/><path d="M24 28c12-12 34-7 40 12 4 14-8 26-22 22C23 56 14 40 24 28Z" fill="#b9673f"/><path d="M30 34c5-5 12-5 16-3" stroke="#dc9a74" stroke-width="4" stroke-linecap="round" fill="none"/>',
  ],
  coldCuts: [
    '#fbe4e2',
    '<path d="M24 40c4 24 24 34 46 28" stroke="#c65a4d" stroke-width="19" stroke-linecap="round" fill="none"/><path d="M27 44c5 14 14 21 27 24" stroke="#e08f80" stroke-width="4" stroke-linecap="round" fill="none"/><path d="m22 31-4-7M79 66l7-2" stroke="#8f3d33" stroke-width="4" stroke-linecap="round"/>',
  ],
  fish: [
    '#dff0f4',
    '<path d="M14 48c12-20 38-22 52-4l16-12c-3 10-3 22 0 32L66 52C52 70 26 68 14 48Z" fill="#4b9bb0"/><circle cx="30" cy="45" r="3.5" fill="#fff"/><path d="M44 38c4 6 4 14 0 20" stroke="#a6d5e0" stroke-width="3" stroke-linecap="round" fill="none"/>',
  ],
  nuts: [
    '#f5e9dc',
    '<path d="M26 44c0 20 10 32 22 38 12-6 22-18 22-38Z" fill="#c08a52"/><path d="M22 44c0-16 12-24 26-24s26 8 26 24c0 3-2 5-5 5H27c-3 0-5-2-5-5Z" fill="#8a5a32"/><path d="M48 20v-7" stroke="#8a5a32" stroke-width="5" stroke-linecap="round"/>',
  ],
  oils: [
    '#f6f2d5',
    '<path d="M42 14h12v16c8 5 12 11 12 20v26c0 3-2 6-6 6H36c-4 0-6-3-6-6V50c0-9 4-15 12-20Z" fill="#cdbd4a"/><rect x="40" y="12" width="16" height="8" rx="2" fill="#7b7226"/><path d="M48 46c6 8 8 11 8 15a8 8 0 0 1-16 0c0-4 2-7 8-15Z" fill="#f8f3c4"/>',
  ],
  herbs: [
    '#e4f2e3',
    '<path d="M48 84V26" stroke="#3f7d4c" stroke-width="4" stroke-linecap="round"/><path d="M48 32c-9-6-8-14 0-20 8 6 9 14 0 20Zm-2 20c-14 2-20-5-21-13 11-2 20 2 21 13Zm4 0c1-11 10-15 21-13-1 8-7 15-21 13Zm-4 20c-14 2-20-5-21-13 11-2 20 2 21 13Zm4 0c1-11 10-15 21-13-1 8-7 15-21 13Z" fill="#62ab70"/>',
  ],
  sauces: [
    '#fae6dc',
    '<path d="M30 32h36c4 4 6 8 6 13v28c0 5-3 8-8 8H32c-5 0-8-3-8-8V45c0-5 2-9 6-13Z" fill="#d8583f"/><rect x="28" y="18" width="40" height="14" rx="4" fill="#f2efe9"/><rect x="32" y="48" width="32" height="18" rx="3" fill="#fff3e8"/>',
  ],
  sweets: [
    '#f6e4ef',
    '<path d="M32 48 14 34v28Zm32 0 18-14v28Z" fill="#e9a3c4"/><circle cx="48" cy="48" r="19" fill="#c85c94"/><path d="M36 42c8-4 16 10 24 5" stroke="#f7d5e6" stroke-width="5" stroke-linecap="round" fill="none"/>',
  ],
  drinks: [
    '#e2eff2',
    '<path d="M64 46h6c12 0 12 20 0 20h-6" stroke="#3f8694" stroke-width="6" fill="none"/><path d="M22 40h44v24c0 10-7 16-16 16H38c-9 0-16-6-16-16Z" fill="#5aa3b2"/><path d="M36 30c-5-6 5-8 0-15M50 30c-5-6 5-8 0-15" stroke="#9ccbd5" stroke-width="4" stroke-linecap="round" fill="none"/>',
  ],
  dishes: [
    '#eeeaf6',
    '<path d="M16 46h64c0 18-11 31-24 31H40C27 77 16 64 16 46Z" fill="#7f6fb0"/><path d="M24 46c2-10 12-12 18-8 6-10 24-6 28 8Z" fill="#f0b45c"/><path d="M12 46h72" stroke="#5d4f8a" stroke-width="5" stroke-linecap="round"/>',
  ],
  allergies: [
    '#fdeccd',
    '<path d="M48 14c8 6 16 8 26 8 2 28-6 48-26 60-20-12-28-32-26-60 10 0 18-2 26-8Z" fill="#e39b2d"/><path d="M48 34v20" stroke="#fff" stroke-width="7" stroke-linecap="round"/><circle cx="48" cy="66" r="4.5" fill="#fff"/>',
  ],
  crossAllergies: [
    '#f1ecfa',
    '<g fill="#9d86d0"><circle cx="48" cy="28" r="13"/><circle cx="67" cy="42" r="13"/><circle cx="60" cy="64" r="13"/><circle cx="36" cy="64" r="13"/><circle cx="29" cy="42" r="13"/></g><circle cx="48" cy="48" r="11" fill="#f6cf57"/>',
  ],
  intolerances: [
    '#e1eff8',
    '<path d="M48 14c15 19 23 30 23 42a23 23 0 0 1-46 0c0-12 8-23 23-42Z" fill="#5b9fcb"/><path d="M36 58c1 7 5 10 11 11" stroke="#d2e8f6" stroke-width="5" stroke-linecap="round" fill="none"/>',
  ],
  stomach: [
    '#fde5da',
    '<path d="M50 12c4 16 22 22 22 44a24 24 0 0 1-48 0c0-12 6-18 10-26 4 4 5 7 6 11 8-8 11-17 10-29Z" fill="#e8734a"/><path d="M48 48c8 8 11 12 11 18a11 11 0 0 1-22 0c0-6 4-10 11-18Z" fill="#fbd08c"/>',
  ],
  diet: [
    '#e5f3e6',
    '<path d="M74 20C38 20 20 36 24 68c32 6 50-14 50-48Z" fill="#5aa469"/><path d="M20 78c8-18 20-30 38-42" stroke="#2f6f40" stroke-width="5" stroke-linecap="round" fill="none"/>',
  ],
};

/** The picture of a food group or a filter. */
export function pictureOf(name: string): string | undefined {
  const drawing = Object.hasOwn(drawings, name) ? drawings[name] : undefined;
  if (!drawing) {
    return undefined;
  }
  const [background, shapes] = drawing;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="480" height="480"><path d="M0 0h96v96H0Z" fill="${background}"/>${shapes}</svg>`;
}
