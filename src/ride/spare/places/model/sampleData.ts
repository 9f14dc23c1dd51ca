/** The places of `ZarvikGoRecentDestinations` and `ZarvikGoFrequentlyUsed`. */
export const GoSampleData = {
  recentDestinations: [
    { name: 'Rizal Park', body: 'Roxas Boulevard, Ermita, Manila', latitude: 14.5831, longitude: 120.9794 },
    { name: 'Ortigas Park', body: 'F. Ortigas Jr. Road, Pasig', latitude: 14.5866, longitude: 121.0612 },
    { name: 'Quezon Memorial Circle', body: 'Elliptical Road, Quezon City', latitude: 14.6515, longitude: 121.0493 },
  ],
  frequentlyUsed: [
    { name: 'Ayala Triangle Gardens', body: 'Paseo de Roxas, Makati', latitude: 14.557, longitude: 121.0231 },
    { name: 'Burgos Circle', body: 'Forbestown Road, Taguig', latitude: 14.5526, longitude: 121.044 },
  ],
};
