/** Replaces a picture that the app would load from the server. */
export const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="98" height="98"><rect width="98" height="98" fill="#F9DC93"/><circle cx="49" cy="49" r="28" fill="#FA5544"/></svg>',
)}`;
