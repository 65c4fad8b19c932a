// On phones all code comes with the app.
export {}
